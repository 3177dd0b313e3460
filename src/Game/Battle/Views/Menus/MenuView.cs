/*
 * Passes each side's player on to its panel and remembers that player, so that RefreshDeckInfo can
 * later ask for the stack counts again without being given the players.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>Both players' panels, shown while the battle menu is open. Index 0 is the own side.</summary>
public sealed class MenuView : View
{
    private readonly PlayerInfoView[] infoView;
    private readonly BattleManager.Player?[] player = new BattleManager.Player?[2];

    public MenuView(SceneObject obj) : base(obj)
    {
        infoView = [Need<PlayerInfoView>("PlayerInfo1"), Need<PlayerInfoView>("PlayerInfo2")];
        SetVisible(false);
    }

    /// <summary>
    /// The inner assignment remembers the player and yields it as the argument for the panel.
    /// </summary>
    public void SetPlayerInfo(int idx, BattleManager.Player player) => infoView[idx].SetPlayerInfo(this.player[idx] = player);

    public void SetMonsterInfo(int idx, BattleManager.Player player) => infoView[idx].SetMonsterInfo(this.player[idx] = player);

    public void RefreshDeckInfo()
    {
        foreach (var (panel, shown) in infoView.Zip(player))
        {
            // A side that has not been given a player yet is passed over, and its panel keeps its
            // texts.
            if (shown is not null)
            {
                panel.SetDeckInfo(
                    shown.GetStackCount(BattleManager.Player.STACK_ALL),
                    shown.GetStackCount(BattleManager.Player.STACK_SEVEN),
                    shown.GetStackCount(BattleManager.Player.STACK_JOKER));
            }
        }
    }
}
