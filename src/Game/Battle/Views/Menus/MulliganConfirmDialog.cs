using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>Offers to redraw an opening hand without a creature.</summary>
public sealed class MulliganConfirmDialog : ConfirmDialog
{
    public MulliganConfirmDialog()
    {
        SetNegativeButton(null, null);
        SetMessage("キャラ札が１枚も無いため、\n引き直しが可能です。\n\nカードを引き直しますか？");
    }
}
