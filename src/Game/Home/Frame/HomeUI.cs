using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

/// <summary>
/// The home shell: the header with the player's status, the title band, the footer's tabs and the background. One for all
/// home-style screens; the one that resumed last fills it and gets its events.
/// </summary>
public sealed partial class HomeUI : Module
{
    public const int TAB_HOME = 0;
    public const int TAB_DECK = 1;
    public const int TAB_SHOP = 2;
    public const int TAB_BOOSTER = 3;
    public const int TAB_SOCIAL = 4;
    public const int TAB_MENU = 5;

    private static Camera bgCamera = null!;
    private static Camera fgCamera = null!;
    private static ImageView back = null!;
    private static View home = null!;
    private static View header = null!;
    private static View titleView = null!;
    private static TextView txtHomeTitle = null!;
    private static NegativeButton btnBack = null!;
    private static PositiveButton btnCrystal = null!;
    private static ToggleButtonGroup tab = null!;
    private static Action? onNameClickCallback;

    /// <summary>What the header's crystal button opens; it is given what to do after a purchase. The client sets it.</summary>
    public static Action<Action>? OpenCrystalShop { get; set; }

    /// <summary>Shows or hides the whole shell.</summary>
    public static void Show(bool visible)
    {
        home.SetVisible(visible);
        back.SetVisible(visible);
        bgCamera.SetEnabled(visible);
        fgCamera.SetEnabled(visible);
        ShowHeader(visible);
        ShowTab(visible);
    }

    public static void ShowHeader(bool visible) => header.SetVisible(visible);

    public static void ShowTab(bool visible) => tab.SetVisible(visible);

    /// <summary>The text of the title band; none hides the band.</summary>
    public static void SetHomeTitle(string? title)
    {
        titleView.SetVisible(title is not null);
        txtHomeTitle.SetText(title ?? "");
    }

    /// <summary>Marks a tab without telling the screen.</summary>
    public static void SelectTab(int idx) => tab.Check(idx);

    public static int GetSelectedTab() => tab.GetCheckButtonIdx();

    public static void SetOnTabChangeListener(ToggleButtonGroup.OnCheckedChange? listener) =>
        tab.SetOnCheckedChangeListener(listener);

    public static void SetOnNameClickListener(Action? callback) => onNameClickCallback = callback;

    public static ButtonView GetCrystalButton() => btnCrystal;

    public static ButtonView GetBackButton() => btnBack;

    /// <summary>Takes the shell's click sounds from the table.</summary>
    public static void SetupSe()
    {
        btnBack.SetClickSe(SeData.Get(SeData.ID.BUTTON_BACK)?.GetTop());
        tab.SetClickSe(SeData.Get(SeData.ID.HOME_TAB)?.GetTop());
        btnCrystal.SetClickSe(SeData.Get(SeData.ID.BUTTON_DEFAULT)?.GetTop());
    }

    public static new void Reset()
    {
        onNameClickCallback = null;
        updateStamina = false;
        lastStaminaTime = 0;
        twidMove = 0;
        twidFade = 0;
        _bandWait = null;
        badges.Clear();
        OpenCrystalShop = null;
        _onDayChangeCallback = null;
        _calendar = default;
        CalendarTurns = 0;
    }

    protected override void OnStart()
    {
        base.OnStart();
        bgCamera = Need<Camera>("BGCamera");
        fgCamera = Need<Camera>("FGCamera");
        tapEffect = Need<ObjectWrapper>("TapEffect");
        back = new ImageView("home_common/Background");
        Need<View>("BGCanvas").AddView(back);
        home = new View("home_common/HomeCommonLayout");
        Need<View>("FGCanvas").AddView(home);
        header = home.Need<View>("Header");
        titleView = home.Need<View>("Title");
        txtHomeTitle = home.Need<TextView>("TxtHomeTitle");
        btnBack = home.Need<NegativeButton>("BtnBack");
        btnCrystal = home.Need<PositiveButton>("BtnCrystal");
        tab = home.Need<ToggleButtonGroup>("Tab");
        tab.SetEnableCurrentClick(true);
        FindStatus();
        FindBadges();
        SeData.Loaded += SetupSe;
        UserStores.Marked += CheckNewMenuContents;
        Show(false);
    }

    protected override void OnFrame()
    {
        FollowTouch();
        FollowStaminaClock();
        FollowCalendar();
    }

    protected override void OnDestroyed()
    {
        SeData.Loaded -= SetupSe;
        UserStores.Marked -= CheckNewMenuContents;
        base.OnDestroyed();
    }
}
