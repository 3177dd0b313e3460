using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Quests.Play;

/// <summary>The menu of the board: options, and giving up.</summary>
public sealed class BoardMenuDialog() : CommonDialog("board/MenuDialog_NEW")
{
    // A second press while the menu closes must not open a second dialog.
    private bool _isAnswered;

    /// <summary>The listener runs once the player has confirmed.</summary>
    public void SetOnRetireClickListener(Action onClick) =>
        Wire("BtnRetire", () => DialogController.ShowDialog<QuestRetireConfirmDialog>().SetOnPositiveClickListener(onClick));

    public void SetOnOptionClickListener(Action onClick) => Wire("BtnOption", onClick);

    private void Wire(string button, Action onClick) => Need<PositiveButton>(button).SetOnClickListener(_ =>
    {
        if (!_isAnswered)
        {
            _isAnswered = true;
            onClick();
            Close();
        }
    });
}
