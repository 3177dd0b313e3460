using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Views;

/// <summary>The bar at the top with a monster's name, kind and life.</summary>
public sealed class BossHeader : View
{
    private readonly TextView txtName;
    private readonly TextView txtRank;
    private readonly LifeGauge lifeGauge;

    public BossHeader(SceneObject obj) : base(obj)
    {
        txtName = Need<TextView>("TxtName");
        txtRank = Need<TextView>("TxtRank");
        lifeGauge = new(this, "TxtLife");
        SetName("");
        SetRank("");
    }

    public BossHeader(string path) : this(Inflate(path))
    {
    }

    public new void SetName(string name) => txtName.SetText(name);

    public void SetRank(string rank) => txtRank.SetText(rank);

    /// <summary>Shows the kind of battle by its name, and by the emblem that its square has on the board.</summary>
    public void SetKind(int btlType)
    {
        SetRank(QuestData.GetBtlTypeName(btlType));
        Need<ImageView>("Emblem").SetImageSource(btlType switch
        {
            QuestData.BATTLE_BOSS => "icon/boss",
            QuestData.BATTLE_FORT => "icon/fort",
            _ => "icon/monster",
        });
    }

    public void SetMaxLife(int max) => lifeGauge.SetMax(max);

    public void SetLife(int life) => lifeGauge.Set(life);
}
