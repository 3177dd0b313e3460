using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>Asks before a battle is given up.</summary>
public class RetireConfirmDialog : ConfirmDialog
{
    public RetireConfirmDialog()
    {
        SetNegativeButton(null, null);
        SetMessage("リタイアしますか？");
    }
}
