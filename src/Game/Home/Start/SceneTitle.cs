/*
 * Builds the title and plays its opening. onCreate wires the buttons, loads the title's tables and
 * pings the server; then ShowTitle applies the season's art, starts loading the cards and plays
 * the logo, and EndLogo begins music and voice. SetTitles leaves its choice in bgmTitle and
 * titleCall, which EndLogo reads, so it must run first. A tap on the background enters StartGame,
 * and onUpdate feeds the download panel while that is visible.
 */
using Quorvel.Engine.Assets;
using Quorvel.Engine.Drawing;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Home;

/// <summary>The title: every road into the game starts here, and every fatal error ends here.</summary>
public sealed partial class SceneTitle : SceneBase
{
    private const string DEFAULT_BGM = "bgm_op_01";
    private const string CARDS = "title/Fan";

    private ImageView back = null!;
    private View companyLogo = null!;
    private DownloadView downloadView = null!;
    private View? _cards;
    private string bgmTitle = "";
    private Sound.SoundStream? titleCall;

    protected override void onCreate()
    {
        // This scene can open after an error elsewhere, and dialogs left from there would cover
        // the title.
        DialogController.CloseDialogAll();
        base.onCreate();
        EnableBackKey(true);
        back = Need<ImageView>("Back");
        back.SetOnClickListener(_ =>
        {
            Sound.PlaySe(SeData.Get(SeData.ID.TITLE_PUSH));
            StartGame();
            // A second tap would start a second sign-in; AwaitTap enables the picture again after
            // a no.
            back.SetEnabled(false);
        });
        Need<ButtonView>("BtnSignin").SetOnClickListener(_ => Signin());
        Need<ButtonView>("BtnInquiry").SetOnClickListener(_ => Inquiry());
        companyLogo = Need<View>("CompanyLogo");
        companyLogo.SetVisible(true);
        companyLogo.Stop();
        Write("TxtVersion", "ver " + App.Version);

        downloadView = new DownloadView();
        Need<View>("Canvas").AddView(downloadView);
        Sound.StopBgm();
        Loading.StopLoading();
        // ShowTitle waits for the ping because SetTitles picks the season by the server's time.
        // The ping's own result is not used.
        MasterData.LoadTitle(() => ApiRequest.Ping(_ => ShowTitle()));
    }

    protected override void onUpdate()
    {
        const int Kilobyte = 1024;
        if (!downloadView.IsVisible())
        {
            return;
        }

        // A count of zero means that there is no total to measure against yet, so a message stands
        // in for the bar.
        if (AssetManager.GetDownloadAssetCount() == 0)
        {
            downloadView.SetMessage("更新データ確認中…");
            return;
        }

        // Whole kilobytes, rounded down: 1536 bytes count as 1.
        downloadView.SetMax(AssetManager.GetDownloadAssetCount() / Kilobyte);
        downloadView.SetProgress(AssetManager.GetDownloadedAssetCount() / Kilobyte);
    }

    protected override void onBackPressed() => QuitConfirmation.Show();

    private void ShowTitle()
    {
        bgmTitle = DEFAULT_BGM;
        SetTitles();
        AddCards();
        companyLogo.Play("On", _ => EndLogo());
        // A tap cuts the logo short and takes the same way on as its natural end.
        companyLogo.SetOnClickListener(_ =>
        {
            companyLogo.Stop();
            EndLogo();
        });
    }

    private void EndLogo()
    {
        // The logo is hidden before the cards are dealt, since AddCards reads its visibility to
        // learn whether the opening is over.
        companyLogo.SetVisible(false);
        // If the cards are not loaded yet, nothing is dealt here and AddCards does it on arrival.
        // Whichever comes second, logo's end or cards, starts the deal.
        _cards?.Play("Deal");
        Sound.PlayBgm("sound/bgm/" + bgmTitle, true);
        Sound.PlaySysVoice(titleCall ?? SystemVoiceData.Get(SystemVoiceData.ID.TITLE));
    }

    /// <summary>Their pictures are read while the logo shows; the player need not wait for them.</summary>
    private void AddCards() => AssetManager.AsyncLoad<Template>(CARDS, _ =>
    {
        // The player may have left the title while the template was loading.
        if (IsDestroyed)
        {
            return;
        }

        _cards = new View(CARDS);
        Need<View>("Cards").AddView(_cards);
        if (!companyLogo.IsVisible())
        {
            _cards.Play("Deal");
        }
    });

    private void SetTitles()
    {
        // Without a server time above zero the device's clock decides.
        var now = ApiRequest.GetServerTime() > 0 ? ApiRequest.GetServerTime() : UnixTime.Now();
        // With no season on, the layout's picture, the default music and the system voice remain.
        if (TitleSchedule.GetValidData(now) is not { } season)
        {
            return;
        }

        var art = "title/Textures/" + season.title;
        // Picture, music and voice fall back one by one: a season with an empty or missing picture
        // can still bring its own music.
        if (season.title.Length > 0 && AssetManager.Load<Sprite>(art) is not null)
        {
            back.SetImageSource(art);
        }

        bgmTitle = season.bgm.Length > 0 ? season.bgm : bgmTitle;
        titleCall = season.voice.Length > 0 ? new Sound.SoundStream(season.voice) : null;
    }

    private static void Signin()
    {
        // The notes come first; only their positive button opens the choice of account to restore.
        var notes = DialogController.ShowDialog<AccountConnectionAnnotation>();
        notes.SetOnPositiveClickListener(static () => DialogController.ShowDialog<RestoreAccountSelectBoard>());
    }

    private static void Inquiry()
    {
        var mail = new MaillerController();
        // Nobody need be signed in at the title, so the mail goes out with id 0 and no name.
        mail.SetUserID(0);
        mail.SetUserName("");
        mail.SetDescription("お問い合わせ");
        mail.SetSubject("お問い合わせ");
        mail.send();
    }
}
