/*
 * Fills the evolution stage once through SetParamater, with the pictures and values of the card
 * before and after; Pulse then plays an animation, and Reveal swaps the old side for the new.
 */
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
        // Depends on the level reached: going from 1 to 2 shows it, going from 0 to 1 does not.
        Need<View>("Evo2").SetActive(dst.evoLv >= 2);
        Write("Txt_Name", dst.GetName());
        ShowChange("Txt_sword", src.GetAtk(), dst.GetAtk());
        ShowChange("Txt_shield", src.GetDef(), dst.GetDef());
        ShowChange("Txt_chance", src.GetMaxChance(), dst.GetMaxChance());

        // A skill is preferred and brings its own name, while a spell goes under the card's name.
        // With neither, the name stays empty, which hides the Skill view below.
        var (name, desc) = dst.GetSkill() is { } skill ? (skill.name, skill.GetDesc())
            : dst.GetSpell() is { } spell ? (dst.GetName(), spell.GetDesc())
            : ("", "");
        Need<View>("Skill").SetActive(name.Length > 0);
        Write("Txt_sab", name);
        Write("Txt_Main", desc.TrimEnd());
    }

    /// <summary>The figure takes a material in.</summary>
    public void Pulse() => Need<View>("Pulse").Play("B_on");

    public void Reveal()
    {
        Need<View>("Before").SetActive(false);
        Need<View>("After").SetActive(true);
    }

    /// <summary>
    /// An unchanged value is still written, as in 5→5, but without the changed colour.
    /// </summary>
    private void ShowChange(string name, int before, int after)
    {
        var text = Need<TextView>(name);
        text.SetText($"{before}→{after}");
        text.SetTextColor(Palette.Of(text, before != after));
    }
}
