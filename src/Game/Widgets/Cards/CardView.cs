using Quorvel.Engine.Assets;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>Draws a card, wherever one is seen: its face in front and its sleeve behind.</summary>
public partial class CardView : ViewNavigationEffect
{
    private const float Height = 296;
    private const float SummonHeight = 322;
    private const int DefaultSleeve = ItemIds.ID_DEFAULT_SLEEVE;

    private static readonly Material cullMat = new("OneSided") { OneSided = true };

    private readonly View front;
    private readonly ImageView back;
    private readonly Face _face;
    private BattleManager.Card? card;
    private bool _isTurnable;

    public CardView() : this(Inflate("card/card/CardSummon"))
    {
    }

    public CardView(SceneObject obj) : base(obj)
    {
        front = Need<View>("Front");
        back = Need<ImageView>("Back");
        flash = Need<ImageView>("Flash");
        _face = new(front);
        EnableRotation(true);
    }

    public CardView(Card card) : this() => SetCard(card);

    public CardView(BattleManager.Card card) : this() => SetCard(card, false);

    public bool IsDestroy { get; private set; }

    /// <summary>A card that lies flat and lets touches through, for showing one inside something else.</summary>
    public static CardView FlatIn(View holder)
    {
        var view = new CardView();
        view.EnableRotation(false);
        view.SetEnabled(false);
        holder.AddView(view);
        return view;
    }

    public void SetCard(Card card) => SetCard(new BattleManager.Card(0, card, DefaultSleeve, false), false);

    /// <param name="notLoadImage">Only takes note of the card and leaves the picture as it is, for battles that are wound forward.</param>
    public void SetCard(BattleManager.Card card, bool notLoadImage)
    {
        if (IsDestroy)
        {
            return;
        }

        this.card = card;
        if (notLoadImage)
        {
            return;
        }

        SetHeight(card.IsSummon() ? SummonHeight : Height);
        back.SetImageSource("card/sleeve/sleeve_" + (SleeveData.Contains(card.sleeve) ? card.sleeve : DefaultSleeve));
        _face.Show(card);
        if (_isTurnable)
        {
            // The face may have got new parts.
            SetMaterials();
        }
    }

    /// <summary>Shows a card once its illustration has been loaded.</summary>
    public void SetCardAsync(Card card, Action? onComplete)
    {
        if (card.GetImgPath() is not { } path)
        {
            Show();
        }
        else if (Face.FindLivingIllustration(path) is null)
        {
            AssetManager.AsyncLoad<Sprite>(Face.StillIllustrations + path, _ => Show());
        }
        else
        {
            AssetManager.AsyncLoad<Template>(Face.LivingIllustrations + path, _ => Show());
        }

        void Show()
        {
            SetCard(card);
            onComplete?.Invoke();
        }
    }

    /// <summary>Shrinks a summon, which is taller, to the height of the other cards, or a part of it.</summary>
    public void FitHeight(float part = 1) => SetScale(part * Height / GetHeight());

    public BattleManager.Card GetCard() => card ?? throw new InvalidOperationException("The view shows no card yet.");

    public int GetGid() => GetCard().GetGid();

    public int GetCardId() => GetCard().GetId();

    /// <summary>On for a card that may be turned over; off for a flat tile, which needs no back.</summary>
    public void EnableRotation(bool enabled)
    {
        _isTurnable = enabled;
        _face.SetMaskMode(enabled ? RectMask.MODE_STRICT : RectMask.MODE_FIRST);
        back.SetActive(enabled);
        SetMaterials();
    }

    /// <summary>Turns the card face up or face down.</summary>
    public void SetShow(bool show) => SetRotationY(show ? 0 : 180);

    public bool IsShow() => Math.Abs(Math.IEEERemainder(GetRotationY(), 360)) < 1;

    /// <summary>0 for no light, 1 for a card that can be played, 2 for one that can take part in a summon.</summary>
    public void SetPlayable(int playable)
    {
        if (playable is 1 or 2)
        {
            SetPlayableColor(playable == 1 ? GREEN : RED);
        }

        SetPlayable(playable != 0);
    }

    public void ShowInfo() => _face.ShowInfo();

    /// <summary>Shows or hides attack, defence and icons, also for the cards that follow.</summary>
    public void ShowInfo(bool show) => _face.ShowInfo(show);

    /// <summary>For a creature whose right side lies under another card: its attack goes above its defence, in the name's place.</summary>
    public void SetCovered(bool isCovered) => _face.StackStats(isCovered && GetCard().IsCreature());

    [Vocabulary]
    public void SetRaceIcon(int race) => _face.SetRaceIcon(race);

    public void SetSkillIcon(int skillId) => _face.SetSkillIcon(skillId);

    public void Damage(int damage) => _face.AddStats(0, -damage);

    public void Buff(int atk, int def) => _face.AddStats(atk, def);

    public override void SetOnClickListener(OnClick? listener) =>
        OnBothSides(side => side.SetOnClickListener(listener is null ? null : _ => listener(this)));

    public override void SetOnLongClickListener(OnClick? listener) =>
        OnBothSides(side => side.SetOnLongClickListener(listener is null ? null : _ => listener(this)));

    public override void SetLongClickDuration(int duration) => OnBothSides(side => side.SetLongClickDuration(duration));

    public override void SetOnTouchListener(OnTouch? listener) =>
        OnBothSides(side => side.SetOnTouchListener(listener is null ? null : (_, ev) => listener(this, ev)));

    protected override void onDestroy() => IsDestroy = true;

    private void OnBothSides(Action<View> action)
    {
        action(front);
        action(back);
    }

    /// <summary>Each side shows only from its own side, so that no ornament gives a covered card away.</summary>
    private void SetMaterials() => OnBothSides(side =>
    {
        foreach (var graphic in side.content.FindAllBelow<Graphic>())
        {
            graphic.Material = _isTurnable ? cullMat : null;
        }
    });
}
