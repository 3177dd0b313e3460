/*
 * Takes the bought cards and the bonus items from the intent, lets a BoosterEffector play the
 * opening over them and then starts the card list with the same two lists. onCreate builds the
 * effector and wires the tap panel and the skip button; onResume and a swipe drive it through
 * Exec, a tap through Skip. With less than one whole pack there is no effector, so later calls to
 * it are null-conditional and onResume goes straight on to the card list. The effector's
 * completion, the skip button and the back key also end in onComplete.
 */
using System.Numerics;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Shop;

/// <summary>Plays the opening of the packs that were just bought, and hands their cards to the card list.</summary>
public sealed partial class SceneBoosterResult : SceneBase
{
    public const string Scene = "scene/BoosterResult";

    private const string PackKey = "pack";
    private const string EmblemKey = "emblem";
    private const int Plain = 1000;
    private const float SwipeDistance = 200;

    private List<BuyCard> getItems = [];
    private List<Item> getBonus = [];
    private Vector3 _dragStart;
    private bool isDrag;

    /// <summary>The show; there is none without a whole pack.</summary>
    public BoosterEffector? effector { get; private set; }

    public static Intent MakeIntent(List<BuyCard> cards, List<Item> bonus, int pack, int emblem) => new Intent()
        .Set(CardListIntents.ItemsKey, cards).Set(CardListIntents.BonusKey, bonus).Set(PackKey, pack).Set(EmblemKey, emblem);

    public void ShowDetailBoard(Card card)
    {
        CardDetailBoard.ShowDetail(
            card, showLock: true, Open(CardListIntents.MakeSynthesisIntent), Open(CardListIntents.MakeEvolveIntent),
            Open(CardListIntents.MakeDisenchantIntent), isLock: false, showFooter: true, callback: null);

        // Wraps the making of the intent in an action, so that the card becomes a UserCardData and
        // the scene changes only when the board runs it.
        Action Open(Func<UserCardData, Intent> intent) => () => StartScene(CardListIntents.Scene, intent(new(card)), 0);
    }

    protected override void onCreate()
    {
        base.onCreate();
        // The empty lists in the fields are the fallbacks, so onComplete has lists to hand on even
        // when the intent brings none.
        getItems = GetIntent().Get(CardListIntents.ItemsKey, getItems);
        getBonus = GetIntent().Get(CardListIntents.BonusKey, getBonus);
        // Integer division drops a part pack: one card short of a pack gives 0 and ends here, one
        // card short of two packs counts as 1.
        var countPack = getItems.Count / BoosterPack.CARDS;
        if (countPack == 0)
        {
            return;
        }

        effector = new(this);
        effector.SetBooster(
            stageId: 2000, standId: countPack == 1 ? 1000 : 2000, GetIntent().Get(PackKey, Plain), GetIntent().Get(EmblemKey, Plain),
            auraId: 1000, characterId: 3000);
        effector.SetOnCompleteListener(onComplete);
        var panel = Need<View>("TapCtrlPanel");
        panel.SetOnClickListener(_ => onClick());
        panel.SetOnDragListener((_, drag) => onDrag(drag));
        Need<ButtonView>("UI_Btn_10005450_Skip").SetOnClickListener(_ => onComplete());
        effector.Initialize(getItems);
        Sound.PlayBgm("sound/bgm/" + BoosterSceneBase.Music, true);
    }

    protected override void onResume()
    {
        base.onResume();
        isDrag = false;
        EnableBackKey(true);
        // onCreate found no whole pack, so there is nothing to play.
        if (effector is null)
        {
            onComplete();
        }

        effector?.Exec(false);
    }

    protected override void onDestroy() => effector?.Destroy();

    protected override void onBackPressed()
    {
        effector?.SetStateFinish();
        onComplete();
    }

    private void onClick()
    {
        if (!isDrag)
        {
            effector?.Skip();
        }
    }

    /// <summary>A swipe to the right cuts the pack. A drag too short for a swipe is a tap.</summary>
    private void onDrag(View.DragEvent drag)
    {
        switch (drag.action)
        {
            case _DragEvent.ACTION_DRAG_START:
                (_dragStart, isDrag) = (drag.point, true);
                break;
            // Only the way to the right of the start counts, and the case matches again on each
            // further drag event beyond it.
            case _DragEvent.ACTION_DRAG when drag.point.X - _dragStart.X > SwipeDistance:
                effector?.Exec(false);
                break;
            case _DragEvent.ACTION_DRAG_END:
                // Cleared before onClick, which ignores clicks while a drag is on. A drag that
                // ends 150 away counts as a tap; one that ends 250 to the left does nothing.
                isDrag = false;
                if (!drag.isCanceled && Vector3.Distance(drag.point, _dragStart) <= SwipeDistance)
                {
                    onClick();
                }

                break;
        }
    }

    private void onComplete() => StartScene(CardListIntents.Scene, CardListIntents.MakeBoosterResultIntent(getItems, getBonus), 0);
}
