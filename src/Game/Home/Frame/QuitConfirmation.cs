using Quorvel.Game.Framework;

namespace Quorvel.Game.Home;

/// <summary>What the back key asks where there is no way back.</summary>
internal static class QuitConfirmation
{
    public static void Show() =>
        DialogController.CreateDialog<ConfirmBoard>().Show("Quorvel", "ゲームを終了します。\nよろしいですか？", App.Quit, static () => { });
}
