using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>The row of a list of decks that makes a new one.</summary>
public sealed class DeckListNewRow() : PositiveButton("deck/ui/DeckEdit_Common/UI_DE_10001100_DeckBannerCreate")
{
    public override void SetOnClickListener(OnClick? listener)
    {
        base.SetOnClickListener(listener);
        Need<ButtonView>("UI_Btn_10002100_NewGenerate").SetOnClickListener(_ => listener?.Invoke(this));
    }

    /// <summary>The row looks the same whatever deck it is given.</summary>
    [Vocabulary]
    public void SetData(DeckData.Deck deck) { }

    /// <summary>The row keeps the words of its layout.</summary>
    [Vocabulary]
    public void SetTitle(string title) { }
}
