/*
 * Loads the battle layout with its camera and two rows of places, and lets a test put units, a
 * stage or a boss on it. Units come from a recycler and go back to it when Fill clears the rows,
 * so one object can serve as several units in turn. Look points the camera, and has to come before
 * anything is measured on the screen.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Views;

/// <summary>The battle's layout without a battle: the test sets the table itself.</summary>
internal sealed class Table : IDisposable
{
    public const int Knight = 200414;
    public const int Summon = 300111;

    /// <summary>
    /// Fill takes its own units from the front and the opposing ones from the back. With ten
    /// entries, five a side share none.
    /// </summary>
    private static readonly int[] Figures = [Knight, 200201, Summon, 200318, 200121, 200607, 201601, 200216, 300127, 200501];

    private readonly ObjectWrapper _layout;
    private int _lastGid = 100;

    public Table()
    {
        _layout = new("battle/BattleLayout");
        Canvas = new(_layout.Need<ObjectWrapper>("Canvas"));
        Need<ObjectWrapper>("JokerTimeScene").SetActive(false);
        Need<AttackLineEffect>("AttackLineEffect").Stop();
        Camera = Need<BattleCamera>("BattleCamera");
        Rows = [Need<UnitField>("Field1"), Need<UnitField>("Field2")];
        Rows[1].SetLayoutType(1);
        // Units needs the canvas for its status plates, so it is made here and not by an
        // initializer like Effects.
        Units = new(Effects, Canvas.Need<View>("UnitStatusLayer"));
        foreach (var name in (string[])["UIBack", "DropField", "PreTurnView", "BossHeader", "ActionCounter", "BtnOk", "BtnCancel", "BtnBuff", "BtnMenu"])
        {
            Canvas.Need<View>(name).SetVisible(false);
        }
    }

    public PlayerHost Host { get; } = new();

    public View Canvas { get; }

    public BattleCamera Camera { get; }

    public UnitField[] Rows { get; }

    public EffectRecycler Effects { get; } = new();

    public UnitRecycler Units { get; }

    public T Need<T>(string name) where T : ObjectWrapper => _layout.Need<T>(name);

    /// <summary>
    /// Each card gets a gid of its own, counting up from 100.
    /// </summary>
    public BattleManager.Card Card(int id) => new(_lastGid++, id, 0, 7000, false);

    public BattleStage SetStage(int id)
    {
        var stage = new BattleStage(BattleStage.PathOf(id), id);
        Need<ObjectWrapper>("Stage").AddChild(stage);
        return stage;
    }

    public Unit Put(int side, int cardId, bool animate = false)
    {
        var unit = Units.Get(Card(cardId), notLoadImage: false);
        Rows[side].AddChild(unit, animate);
        unit.Play("Wait");
        unit.PlayMagicCircle();
        return unit;
    }

    /// <summary>Clears the table and fills it anew.</summary>
    public List<Unit> Fill(int own, int opposing)
    {
        // The units are copied into a list first, so that recycling them can change the rows
        // without disturbing the loop.
        Rows.SelectMany(static row => row.Units).ToList().ForEach(Units.Recycle);
        // Own units come first in the result. Fill(2, 3) puts the first two figures in row 0 and
        // the last three in row 1.
        return [.. Figures[..own].Select(id => Put(0, id)), .. Figures[^opposing..].Select(id => Put(1, id))];
    }

    public UnitBoss PutBoss(int monsterId, BattleStage.BossStand? stand)
    {
        var header = Canvas.Need<BossHeader>("BossHeader");
        var boss = new UnitBoss(Effects, header, null, new(new QuestBattleManager(null!), monsterId, 3));
        header.SetVisible(true);
        Canvas.Need<View>("EnemyTable").SetVisible(false);
        Canvas.Need<View>("Enemy").SetVisible(false);
        boss.Play("Wait");
        // Without a stand the boss is left unmounted, for tests that need no stage.
        if (stand is not null)
        {
            stand.SetActive(true);
            boss.SetPosZ(0);
            stand.MountUnit(boss);
        }

        return boss;
    }

    public void Look(float height, float back, float pitch)
    {
        Camera.SetPosition(0, height, back);
        Camera.SetRotation(new Vector3(pitch, 0, 0));
        // The field of view depends on the size of the display, so Look must be called again after
        // a resize.
        Camera.SetFov(WideOnTallScreens.FieldOfView(Display.Width, Display.Height));
        Host.Advance(0.1f);
    }

    public void Dispose() => Host.Dispose();
}
