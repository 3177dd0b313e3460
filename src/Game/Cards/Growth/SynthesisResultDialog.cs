using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>Tells how one card has grown.</summary>
public sealed class SynthesisResultDialog() : CommonDialog("deck/ui/DeckEdit_Common/UI_DE_40010000_SynthesisChecked")
{
    public const string Chime = "sound/se/se_081";

    /// <param name="card">A copy of the card from before the synthesis.</param>
    public void Show(Card card, int count)
    {
        var grown = UserCardData.Get(card.GetId())!;
        CardView.FlatIn(Need<View>("mtp")).SetCard(grown);
        Write("Text_Name", card.GetName());
        Write("Text_GoldValue", Util.NumberString(count * card.GetSynthesizeGold()));
        Sound.PlaySe(Chime);
        Show();
        Need<GrowthView>("Growth").Show(card, grown.lv);
    }
}
