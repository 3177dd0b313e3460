/*
 * Inflates the monster layout, fills it from a Card and keeps the attack and defence that it
 * displays. SetCard gives the starting values, and Buff and Damage change them afterwards; both
 * routes end in ShowValues, which stores the numbers and writes them out. Selection and navigation
 * calls go on to the PlayableView that holds the picture.
 */
using System.Numerics;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>A creature with its values, for a field that lies on a canvas.</summary>
[Vocabulary]
public sealed class MonsterView : View
{
    private readonly PlayableView image;
    private readonly MagicCircleEffect magicCircle = new();
    private int atk;
    private int def;

    public MonsterView() : base("home/MonsterView")
    {
        image = Need<PlayableView>("Image");
        Need<View>("TxtName").SetVisible(false);
        magicCircle.SetParent(GetTransform(), worldPositionStays: false);
        magicCircle.SetScale(6);
        SetRotationX(-45);
    }

    public MonsterView(Card card) : this() => SetCard(card);

    public void SetCard(Card card)
    {
        var hasSuit = !card.IsSummon() && !card.IsJoker();
        Write("TxtName", card.GetName());
        Write("TxtNumber", hasSuit ? card.GetNumberString() : "");
        Show(Need<ImageView>("Mark"), hasSuit ? "card/suit/suit" + card.GetSuit() : null);
        Show(image, card.GetImgPath() is { } picture ? "card/unit/" + picture : null);
        // A card without a skill is looked up under id 0.
        Show(Need<ImageView>("SkillIcon"), SkillIcons.PathOf(card.GetSkill()?.id ?? 0));
        Show(Need<ImageView>("RaceIcon"), card.GetRace() == 0 ? null : $"card/race/race{card.GetRace()}-2");
        Need<View>("AtkIcon").SetVisible(card.IsCreature());
        // Starting again from the card's own values drops the buffs and damage taken so far.
        ShowValues(card.GetAtk(), card.GetDef());
    }

    public void Damage(int damage) => Buff(0, -damage);

    /// <summary>
    /// Each sum is cut off at zero and the excess is not remembered: with a defence of 300,
    /// Damage(500) leaves 0, and a later Buff(0, 200) gives 200.
    /// </summary>
    public void Buff(int atk, int def) => ShowValues(Math.Max(this.atk + atk, 0), Math.Max(this.def + def, 0));

    public void PlayMagicCircle()
    {
        magicCircle.SetVisible(true);
        magicCircle.Play();
    }

    public void StopMagicCircle() => magicCircle.SetVisible(false);

    public Vector3 GetCenterPosition() => image.GetGlobalPosition();

    public void Select() => image.Select();

    public void Unselect() => image.Unselect();

    public bool ToggleSelect() => image.ToggleSelect();

    public bool IsSelect() => image.IsSelect();

    public void SetSelectable(bool selectable) => image.SetSelectable(selectable);

    public void SetPlayable(bool playable) => image.SetPlayable(playable);

    public void ShowNavigation(bool show) => image.ShowNavigation(show);

    /// <summary>
    /// A null path also hides the view, so a MonsterView that is given another card shows no icon
    /// left over from the last one.
    /// </summary>
    private static void Show(ImageView view, string? path)
    {
        view.SetImageSource(path);
        view.SetVisible(path is not null);
    }

    private void ShowValues(int atk, int def)
    {
        (this.atk, this.def) = (atk, def);
        Write("TxtAtk", atk.ToString());
        Write("TxtDef", def.ToString());
    }
}
