/*
 * Wraps one deck banner in a panel that Show fills before making it visible and that the positive
 * button only hides again, so the same instance can show one deck after another.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>A panel that pops up with the banner of one deck.</summary>
public sealed class DeckDetailView : View
{
    private readonly DeckListRow detail;

    public DeckDetailView() : this(Inflate("deck/ui/DeckEdit_Common/UI_DE_10009000_DeckView"))
    {
    }

    public DeckDetailView(SceneObject obj) : base(obj)
    {
        detail = Need<DeckListRow>("DeckInfo");
        detail.ShowSettingIcon(false);
        Need<ButtonView>("BtnPositive").SetOnClickListener(_ => SetVisible(false));
    }

    public void Show(DeckData.Deck deck)
    {
        detail.SetData(deck);
        SetVisible(true);
    }
}
