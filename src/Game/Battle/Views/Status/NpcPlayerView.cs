/*
 * Shows a computer opponent, whose battle kind replaces the rank that the base SetPlayer has just
 * written; any other player fails the cast.
 */
using Quorvel.Game.Battle.Rules;

namespace Quorvel.Game.Battle.Views;

/// <summary>An avatar that only ever shows a computer opponent.</summary>
[Vocabulary]
public sealed class NpcPlayerView(SceneObject obj) : PlayerView(obj)
{
    private QuestBattleManager.Npc? npc;

    public override void SetPlayer(BattleManager.Player player)
    {
        base.SetPlayer(player);
        npc = (QuestBattleManager.Npc)player;
        ShowAsNpc(npc);
    }

    /// <summary>
    /// The bare path, without the "card/unit/" that the base class puts before it.
    /// </summary>
    public override string? GetImgPath() => npc?.GetImagePath();
}
