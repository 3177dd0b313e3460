/*
 * Works through the granted bonuses as a queue, opening the next board when the one before closes,
 * and calls onComplete after the last or at once when there are none. Ids without a LoginBonusData
 * row are skipped.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

/// <summary>Shows a board for each login bonus that the server has granted since the last time.</summary>
public static class LoginBonusController
{
    public static void Start(Action onComplete) => Run(new(UserData.GetLoginBonus().Select(LoginBonusData.Get).OfType<LoginBonusData>()), onComplete);

    private static void Run(Queue<LoginBonusData> bonuses, Action onComplete)
    {
        if (!bonuses.TryDequeue(out var bonus))
        {
            // Cleared only at the end, because the boards read the same list to know which icons
            // to stamp.
            UserData.ClearLoginBonus();
            UserTimelyLoginBonusData.Save();
            onComplete();
            return;
        }

        var board = bonus.isTimely ? DialogController.CreateDialog<LoginTimelyBonusBoard>() : DialogController.CreateDialog<LoginBonusBoard>();
        board.MakeList(bonus.sheet);
        board.SetOnCloseListener(() => Run(bonuses, onComplete));
        board.Show();
    }
}
