using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>The face of a player, a monster or a computer opponent.</summary>
public class SkinIcon : CardIcon
{
    private const string Units = "card/unit/";

    public SkinIcon() => SetName(nameof(SkinIcon));

    public SkinIcon(SceneObject obj) : base(obj)
    {
    }

    public void SetSkin(int id, int emotion) => SetSkin(SkinData.Get(id), emotion);

    public void SetSkin(SkinData? skin, int emotion)
    {
        if (skin is not null)
        {
            Show((skin.image ?? skin.unitImage)!, skin.image is { } set ? $"skin/{set}/{set}_{emotion:00}" : Units + skin.unitImage, emotion);
        }
    }

    /// <summary>Shows the opponent of a quest battle; an NPC wins over a monster of the same id.</summary>
    public void SetMonster(int id)
    {
        var npc = NpcData.Get(id);
        if (npc is { skin: not 0 })
        {
            SetSkin(npc.skin, SkinData.EMOTION_NORMAL);
        }
        else if ((npc?.imgPath ?? MonsterData.Get(id)?.GetImgPath()) is { } picture)
        {
            Show(picture, Units + picture, SkinData.EMOTION_NORMAL);
        }
    }

    private protected virtual void Show(string name, string portrait, int emotion) => SetImageSource(portrait);
}
