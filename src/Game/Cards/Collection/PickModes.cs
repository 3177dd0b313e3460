using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using static Quorvel.Game.Widgets.CardListIntents;

namespace Quorvel.Game.Cards;

/// <summary>A tap hands the card to the screen that asked for one.</summary>
internal class PickMode(SceneCardList screen, int type) : CardListMode(screen, type)
{
    public override void Tap(UserCardData card)
    {
        // The order in which a card was found is the one in which the player browses next.
        SortsKeptAs = TYPE_NORMAL;
        Screen.SetResult(SceneBase.RESULT_OK, new SceneBase.Intent().Set(PickedKey, card));
        Screen.Finish();
    }
}

internal sealed class ThumbnailMode(SceneCardList screen) : PickMode(screen, TYPE_THUMBNAIL)
{
    public override bool Lists(UserCardData card) =>
        !card.IsSpell() && DeckData.GetDeck(Screen.GetIntent().Get(DeckKey, -1))?.card.Contains(card) == true;
}

internal sealed class BackgroundMode(SceneCardList screen) : PickMode(screen, TYPE_BACKGROUND)
{
    public override string Title => "壁紙変更";
}

/// <summary>The choice of the card that other players may borrow.</summary>
internal sealed class HelperMode(SceneCardList screen) : CardListMode(screen, TYPE_HELPER)
{
    public override string Title => "Sメイト使用キャラ選択";

    public override SystemVoiceData.ID? Voice => null;

    public override IReadOnlyCollection<CardCategory> Categories => [];

    public override bool Lists(UserCardData card) => !card.IsSummon() && !card.IsSpell();

    public override void Tap(UserCardData card)
    {
        // An opener that has not loaded the collection cannot name the present helper.
        var present = Screen.GetIntent().Get<UserCardData?>(HelperKey, null) ?? UserCardData.Get(UserData.GetHelper());
        var dialog = DialogController.CreateDialog<ReplaceHelperConfirmDialog>();
        dialog.SetOnPositiveClickListener(() => UserData.SetUserHelper(card.GetId(), () =>
        {
            Screen.SetResult(SceneBase.RESULT_OK, null);
            Screen.Finish();
        }));
        dialog.Show(present, card);
    }
}
