/*
 * Finds the table's views, wires their listeners to the scene's handlers and gives access to them
 * by player. BindViews has to run first: until then the view properties are null and the arrays
 * empty. Views that both sides have sit in arrays at Own and Other, and SideOf turns a player into
 * that index. InitializePlayer then hands both players to the bound views. RevealOpening, called
 * when a turn starts, shows what was hidden while the opening was laid down.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    // Whatever both sides have comes in pairs.
    private const int Own = 0;
    private const int Other = 1;

    private View uiBack = null!;
    private AttackLineEffect atkLine = null!;
    private CardInfoView cardInfoView = null!;
    private StampMenu stampMenu = null!;
    private JokerTimeView jokerTimeView = null!;
    private PokerHandListView pokerHandListView = null!;

    /// <summary>
    /// Hides the inherited member of the same name, so code that holds the scene as its base type
    /// gets the other one.
    /// </summary>
    public new View canvas { get; private set; } = null!;

    public TableButton btnOk { get; private set; } = null!;

    public TableButton btnCancel { get; private set; } = null!;

    public SummonButton btnSummon { get; private set; } = null!;

    public SummonButton btnBuff { get; private set; } = null!;

    public TurnEndButton btnTurnEnd { get; private set; } = null!;

    public MenuButton btnMenu { get; private set; } = null!;

    public MenuView menuView { get; private set; } = null!;

    public BattleField field { get; private set; } = null!;

    /// <summary>
    /// UseBossView may replace the opponent's entry, so ask GetPlayerView rather than keep a
    /// reference from before.
    /// </summary>
    public PlayerView[] playerView { get; private set; } = [];

    public PlayerTableView[] tableView { get; private set; } = [];

    public HandView[] handView { get; private set; } = [];

    public UnitField[] fieldView { get; private set; } = [];

    public BossHeader bossHeader { get; private set; } = null!;

    public ActionCounterView actionCounter { get; private set; } = null!;

    public PreTurnView preTurnView { get; private set; } = null!;

    public DeckView deckView { get; private set; } = null!;

    public AlertView alertView { get; private set; } = null!;

    public AlertView enemyAlertView { get; private set; } = null!;

    /// <summary>The avatar of a player's side; without a player the own one.</summary>
    public virtual PlayerView GetPlayerView(BattleManager.Player? player = null) => playerView[SideOf(player)];

    public virtual HandView GetHandView(BattleManager.Player? player = null) => handView[SideOf(player)];

    public virtual UnitField GetFieldView(BattleManager.Player? player = null) => fieldView[SideOf(player)];

    public virtual void ShowDeckView() => deckView.SetVisible(true);

    protected virtual void InitializePlayer()
    {
        var self = GetSelfPlayer();
        playerView[Own].SetPlayer(self);
        playerView[Other].SetPlayer(self.enemy);
        menuView.SetPlayerInfo(Own, self);
        menuView.SetPlayerInfo(Other, self.enemy);
        deckView.SetList(self.deck);
    }

    /// <summary>Makes the opponent's avatar one that stands for a monster on the table.</summary>
    protected BossView UseBossView()
    {
        // The same object name is bound again, now as a BossView, with listeners and the
        // opponent's table. It has no player yet: InitializePlayer gives one to whatever stands in
        // the array, so the swap has to come before it.
        var boss = BindPlayer<BossView>("Enemy", Other);
        playerView[Other] = boss;
        return boss;
    }

    /// <summary>
    /// Somebody who only watches sees both hands, and has no use for the players' menu button. Whoever may not see the cards
    /// may not see either what a player lays down before the other is ready.
    /// </summary>
    protected void LayOutForOnlooker(bool showsHands)
    {
        btnMenu.SetVisible(false);
        // BindSides has hidden the opponent's field already, and it stays so until RevealOpening,
        // so the own one is enough here.
        ShowField(Own, showsHands);
        foreach (var hand in handView)
        {
            hand.SetShow(showsHands);
            hand.SetVisible(true);
        }
    }

    /// <summary>
    /// No player means the own side, which lets callers of the getters leave the argument out.
    /// </summary>
    private int SideOf(BattleManager.Player? player) => player is null || battleManager.IsSelf(player) ? Own : Other;

    private void BindViews()
    {
        canvas = Need<View>("Canvas");
        BindButtons();
        BindSides();
        BindPanels();
        _handDrag = new(canvas, Need<View>("DropField"), Need<View>("HandArrow"));
        atkLine = Need<AttackLineEffect>("AttackLineEffect");
        atkLine.Stop();
        uiBack = Need<View>("UIBack");
        uiBack.SetEnabled(false);
        uiBack.SetOnClickListener(_ => onBackClick(null));
    }

    private void BindButtons()
    {
        btnOk = BindButton<TableButton>("BtnOk", onOkClick);
        btnCancel = BindButton<TableButton>("BtnCancel", onCancelClick);
        btnTurnEnd = BindButton<TurnEndButton>("BtnTurnEnd", onTurnEndClick);
        btnSummon = BindButton<SummonButton>("BtnSummon", onSummonClick);
        btnBuff = BindButton<SummonButton>("BtnBuff", onBuffClick);
        var hatch = Need<SummonButton.HatchView>("Hatch");
        pokerHandListView = Need<PokerHandListView>("PokerHandListView");
        // Both buttons work with the same hatch and the same list of poker hands, so a change to
        // either object concerns both.
        foreach (var button in (SummonButton[])[btnSummon, btnBuff])
        {
            button.SetHatch(hatch);
            button.SetPokerHandListView(pokerHandListView);
        }

        // The loading picture begins to fade, and nobody should see them go.
        Array.ForEach([btnOk, btnCancel, btnTurnEnd], static button => button.PutAway());
        SlideOutTurnButtons();

        menuView = Need<MenuView>("MenuView");
        btnMenu = Need<MenuButton>("BtnMenu");
        btnMenu.SetOnItemClickListener(onMenuClick);
        btnMenu.SetMenuView(menuView);
        // Stays off until ChangeInitialState or the report of a turn's start switches it on.
        btnMenu.SetEnabled(false);
    }

    private T BindButton<T>(string name, View.OnClick onClick) where T : TableButton
    {
        var button = Need<T>(name);
        button.SetOnClickListener(onClick);
        return button;
    }

    private void BindSides()
    {
        field = Need<BattleField>("BattleField");
        field.SetOnClickListener(onBackClick);
        // The tables come first because BindPlayer reads tableView; likewise BindField searches
        // inside field, which is set above.
        tableView = [Need<PlayerTableView>("PlayerTable"), Need<PlayerTableView>("EnemyTable")];
        playerView = [BindPlayer<PlayerView>("Player", Own), BindPlayer<PlayerView>("Enemy", Other)];
        handView = [BindHand(Own), BindHand(Other)];
        fieldView = [BindField(Own), BindField(Other)];
        // The opponent's hand is closed and, like its field, out of sight during the opening.
        // RevealOpening makes both visible but does not open the hand.
        handView[Other].SetShow(false);
        handView[Other].SetVisible(false);
        ShowField(Other, false);
        bossHeader = Need<BossHeader>("BossHeader");
        bossHeader.SetVisible(false);
        actionCounter = Need<ActionCounterView>("ActionCounter");
        actionCounter.SetVisible(false);
        actionCounter.SetOnItemClickListener(onCounterItemClick);
    }

    private T BindPlayer<T>(string name, int side) where T : PlayerView
    {
        var player = Need<T>(name);
        // The listeners capture this very view, so a BossView bound later reports itself and not
        // the view that it replaces.
        player.SetOnClickListener(_ => onPlayerClick(player));
        player.SetOnDropListener((_, _) => onPlayerDrop(player));
        player.SetTableView(tableView[side]);
        return player;
    }

    private HandView BindHand(int side)
    {
        // Object names count from 1: Own (0) is HandView1, Other (1) is HandView2.
        var hand = Need<HandView>($"HandView{side + 1}");
        // The item arrives as a more general type; the cast relies on the hand holding nothing but
        // CardView items.
        hand.SetOnItemClickListener((_, card, _) => onHandItemClick(hand, (CardView)card));
        hand.SetOnItemDragListener((_, card, ev) => onHandItemDrag(hand, (CardView)card, ev));
        hand.SetOnItemTouchListener(onCardTouch);
        hand.SetLayoutType(side);
        return hand;
    }

    private UnitField BindField(int side)
    {
        // Searched under field and not under the scene, and numbered from 1 like the hands: side 1
        // gives Field2.
        var row = field.Need<UnitField>($"Field{side + 1}");
        row.SetOnItemClickListener((_, unit) => onFieldItemClick(row, (Unit)unit));
        row.SetOnItemDragListener((_, unit, ev) => onFieldItemDrag(row, (Unit)unit, ev));
        row.SetOnItemTouchListener((_, unit, ev) => onCardTouch(row, (Unit)unit, ev));
        row.SetLayoutType(side);
        return row;
    }

    private void BindPanels()
    {
        preTurnView = Need<PreTurnView>("PreTurnView");
        deckView = Need<DeckView>("DeckView");
        deckView.SetOnItemClickListener(onDeckItemClick);
        deckView.SetOnItemTouchListener(onCardTouch);
        // The deck's buttons share their handlers with btnOk and btnCancel, so a change to those
        // handlers also affects choices made in the deck.
        deckView.SetOnOkClickListener(onOkClick);
        deckView.SetOnCancelClickListener(onCancelClick);
        deckView.SetVisible(false);
        cardInfoView = Need<CardInfoView>("CardInfoView");
        cardInfoView.SetOnClickListener(_ =>
        {
            SelectCard(null, true);
            cardInfoView.Close();
        });
        jokerTimeView = Need<JokerTimeView>("JokerTimeScene");
        alertView = Need<AlertView>("AlertView");
        enemyAlertView = Need<AlertView>("EnemyAlertView");
        stampMenu = Need<StampMenu>("StampMenu");
        stampMenu.SetActive(true);
        stampMenu.SetOnItemClickListener(onStampItemClick);
    }

    /// <summary>What the opponent has laid down in its pre-turn stays unseen until the first turn.</summary>
    private void RevealOpening()
    {
        handView[Other].SetVisible(true);
        ShowField(Own, true);
        ShowField(Other, true);
    }

    private void ShowField(int side, bool show)
    {
        var row = fieldView[side];
        // Read before SetVisible, after which the row would count as visible already. A row that
        // was hidden has its units revealed, one shown before does not, and while the effector is
        // disabled, as in a catch-up, the row just appears.
        var isRevealed = show && !row.GetVisible() && effector.IsEnabled();
        row.SetVisible(show);
        row.SetActive(show);
        if (isRevealed)
        {
            row.Units.ToList().ForEach(static unit => unit.Reveal());
        }
    }
}
