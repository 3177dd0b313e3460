using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>Asks before a turn ends in which something could still be done.</summary>
public class TurnEndConfirmDialog : ConfirmDialog
{
    public TurnEndConfirmDialog()
    {
        SetNegativeButton(null, null);
        SetMessage("まだ行動可能です\nターンを終了しますか？");
    }
}
