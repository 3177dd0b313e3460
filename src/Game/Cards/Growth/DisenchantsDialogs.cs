using Quorvel.Game.Framework;

namespace Quorvel.Game.Cards;

/// <summary>Tells how many copies go, or have gone, and what they yield.</summary>
public abstract class DisenchantsConfirmDialogBase(string path) : CommonDialog(path)
{
    public virtual void Show(Disenchantment what)
    {
        Need<TextView>("Text_CardValue").SetText(what.Copies.ToString());
        Need<YieldView>("Yield").Show(what);
        Show();
    }
}

public sealed class DisenchantsConfirmDialog() : DisenchantsConfirmDialogBase("deck/UI_DE_40013000_LiquifyCheck");

public sealed class DisenchantsMaxConfirmDialog() : DisenchantsConfirmDialogBase("deck/UI_DE_40015000_LiquifyChanceMaxCheck");

public class DisenchantsResultDialog(string path) : DisenchantsConfirmDialogBase(path)
{
    public const string Chime = "sound/se/se_083";

    public DisenchantsResultDialog() : this("deck/UI_DE_40014000_LiquifyChecked")
    {
    }

    public override void Show(Disenchantment what)
    {
        Sound.PlaySe(Chime);
        base.Show(what);
    }
}

public sealed class DisenchantsMaxResultDialog() : DisenchantsResultDialog("deck/UI_DE_40016000_LiquifyChanceMaxChecked");
