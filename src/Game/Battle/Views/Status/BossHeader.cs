using Quorvel.Game.Framework;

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

    public void SetMaxLife(int max) => lifeGauge.SetMax(max);

    public void SetLife(int life) => lifeGauge.Set(life);
}
