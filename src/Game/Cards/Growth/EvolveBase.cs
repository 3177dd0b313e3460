using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>The stage of an awakening. What shows the result enters by itself, so it ends in its place however fast the player taps.</summary>
internal sealed class EvolveBase(SceneObject obj) : View(obj)
{
    public void SetParamater(Card src, Card dst)
    {
        Need<ImageView>("card").SetImageSource("card/unit/" + src.GetImgPath());
        Need<ImageView>("card_Awakening").SetImageSource("card/unit/" + dst.GetImgPath());
        var face = CardView.FlatIn(Need<View>("mtp"));
        face.SetCard(dst);
        face.FitHeight();
        Need<View>("Star2").SetActive(dst.evoLv >= 2);
        Need<TextView>("Txt_Name").SetText(dst.GetName());
        Need<TextView>("Txt_sword").SetText($"{src.GetAtk()}→{dst.GetAtk()}");
        Need<TextView>("Txt_shield").SetText($"{src.GetDef()}→{dst.GetDef()}");
        Need<TextView>("Txt_chance").SetText($"{src.GetMaxChance()}→{dst.GetMaxChance()}");

        var (name, desc) = dst.GetSkill() is { } skill ? (skill.name, skill.GetDesc())
            : dst.GetSpell() is { } spell ? (dst.GetName(), spell.GetDesc())
            : ("", "");
        Need<TextView>("Txt_sab").SetText(name);
        Need<TextView>("Txt_Main").SetText(desc.TrimEnd());
    }

    /// <summary>The figure takes a material in.</summary>
    public void Pulse() => Need<View>("Pulse").Play("B_on");

    public void Reveal()
    {
        Need<View>("Before").SetActive(false);
        Need<View>("After").SetActive(true);
    }
}
