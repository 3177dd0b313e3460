using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Tools;

/// <summary>The master tables of any folder, for tools that judge or play with what stands there.</summary>
public static class Catalogue
{
    public static void Load(string folder)
    {
        if (!File.Exists(Path.Combine(folder, "card.json")))
        {
            throw new DirectoryNotFoundException($"{folder} holds no card.json");
        }

        AssetManager.MasterFolder = folder;
        SkillData.Load(null);
        SpellData.Load(null);
        CardData.Load(null);
        MonsterData.Load(null);
        NpcData.Load(null);
    }
}
