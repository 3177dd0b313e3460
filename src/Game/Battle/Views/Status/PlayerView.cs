using System.Numerics;
using Quorvel.Engine.Ui;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>A side's avatar: its face, the life on its plate, and the target for what is aimed at the player.</summary>
public partial class PlayerView : ViewNavigationEffect
{
    private readonly SkinIcon skinIcon;
    private readonly View mtpEmotionSkin;

    // It has states of its own, so that a change of the highlight cannot cut its break short.
    private readonly View _portrait;
    private BattleManager.Player? player;
    private PlayerTableView? tableView;
    private View? emotionSkin;
    private OnDrop? onDrop;
    private int life;

    public PlayerView(SceneObject obj) : base(obj)
    {
        skinIcon = Need<SkinIcon>("SkinIcon");
        mtpEmotionSkin = Need<View>("mtpEmotionSkin");
        _portrait = Need<View>("Portrait");
        SetOnDragListener((_, ev) =>
        {
            if (ev.GetAction() == _DragEvent.ACTION_DROP)
            {
                onDrop?.Invoke(this, ev.GetDropView());
            }
        });
    }

    public delegate void OnDrop(View view, View? drop);

    public delegate void OnComplete();

    protected PlayerTableView Plate => tableView ?? throw new InvalidOperationException($"{this} has no plate.");

    public void SetTableView(PlayerTableView tableView) => this.tableView = tableView;

    public virtual void SetPlayer(BattleManager.Player player)
    {
        this.player = player;
        life = player.GetLife();
        ShowSkin(player.GetSkin());
        Plate.SetName(player.GetName());
        Plate.SetRank(player.GetRank());
        Plate.SetAttr(player.GetAttr());
        Plate.SetMaxLife(life);
        Plate.SetLife(life);
    }

    public void SetNpc(QuestBattleManager.Npc npc)
    {
        SetPlayer(npc);
        ShowAsNpc(npc);
    }

    public BattleManager.Player GetPlayer() => player ?? throw new InvalidOperationException($"{this} shows no player yet.");

    public int GetGid() => GetPlayer().GetGid();

    public string GetName() => GetPlayer().GetName();

    /// <summary>The life as shown, which lags behind the engine's while effects play.</summary>
    public int GetLife() => life;

    /// <summary>The picture for the skill cut-in; human players have none.</summary>
    public virtual string? GetImgPath() => player is QuestBattleManager.Npc npc ? "card/unit/" + npc.GetImagePath() : null;

    [Vocabulary]
    public virtual void EnableAvatar(bool enabled)
    {
    }

    public virtual Vector3 GetCenterPosition() => new(GetScreenPosition(), 0);

    [Vocabulary]
    public new virtual void Select() => base.Select();

    public new virtual void Unselect() => base.Unselect();

    public new virtual bool ToggleSelect() => base.ToggleSelect();

    public new virtual bool IsSelect() => base.IsSelect();

    public new virtual void SetSelectable(bool selectable) => base.SetSelectable(selectable);

    /// <summary>A negative damage heals, also past the starting life, and mends a broken avatar.</summary>
    public virtual void Damage(int damage)
    {
        life = Math.Max(0, life - damage);
        Plate.SetLife(life);
        if (damage < 0)
        {
            _portrait.Play("Whole");
        }
        else
        {
            emotionSkin?.Play("Facial01");
        }
    }

    public void Buff(int atk, int def) => Damage(-def);

    /// <summary>The point of the portrait's edge that lies nearest to a point of the screen.</summary>
    public Vector2 RimTowards(Vector2 screenPoint)
    {
        var way = screenPoint - GetScreenPosition();
        var radius = GetWidth() / 2 * (FindInParents<UiCanvas>()?.RootCanvas.ScaleFactor ?? 1);
        return GetScreenPosition() + (way * (radius / Math.Max(way.Length(), radius)));
    }

    public virtual void SetOnDropListener(OnDrop? listener) => onDrop = listener;

    public virtual void Break(OnComplete? callback) => _portrait.Play("Break", _ =>
    {
        RemoveAllEnchant(false);
        callback?.Invoke();
    });

    protected void ShowAsNpc(QuestBattleManager.Npc npc)
    {
        if (npc.GetSkin() == 0)
        {
            skinIcon.SetMonster(npc.GetUid());
        }

        Plate.SetRank(QuestData.GetBtlTypeName(npc.GetRank()));
    }

    private void ShowSkin(int skin)
    {
        emotionSkin?.Destroy();
        emotionSkin = SkinData.Get(skin)?.image is { } image ? new View($"skin/{image}/{image}") : null;
        skinIcon.SetVisible(emotionSkin is null);
        if (emotionSkin is null)
        {
            skinIcon.SetSkin(skin, SkinData.EMOTION_NORMAL);
        }
        else
        {
            mtpEmotionSkin.AddView(emotionSkin);
        }
    }
}
