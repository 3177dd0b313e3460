using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Views;

/// <summary>The intro of a quest's battle, against one of its people or monsters.</summary>
public sealed class MonsterVersusView(SceneObject obj) : VersusView(obj)
{
    public void SetEnemyMonster(int id)
    {
        profile[1].SetName(NpcData.Get(id)?.name ?? MonsterData.Get(id)?.GetName() ?? "");
        profile[1].SetMonster(id);
    }
}
