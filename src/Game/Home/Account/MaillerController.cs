using System.Runtime.InteropServices;
using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Home;

/// <summary>Opens a mail to the support with what they need to know about the player's machine.</summary>
public sealed class MaillerController
{
    /// <summary>The support's mailbox.</summary>
    public const string EMAIL_ADRESS = "support@quorvel.example";

    public const string MAIL_SUBJECT = "お客様お問い合わせ";

    /// <summary>A line between two parts of a mail.</summary>
    [Vocabulary]
    public const string SEPARATE_STATEMENT = "----------------------------------------\n";

    private const string CAUTION_STATEMENT = "\n\n----以下変更せずそのまま送信ください----\n";

    private string sendTo = EMAIL_ADRESS;
    private string subject = MAIL_SUBJECT;
    private string idUser = "";

    /// <summary>Kept for the support's records; the mail does not show it.</summary>
    [Vocabulary]
    public string applicationName { get; } = AppDomain.CurrentDomain.FriendlyName;

    /// <summary>Kept for the support's records; the mail does not show it.</summary>
    [Vocabulary]
    public string nameUser { get; private set; } = "";

    /// <summary>Kept for the support's records; the mail does not show it.</summary>
    [Vocabulary]
    public string description { get; private set; } = "";

    private static string deviceName => $"PC ({RuntimeInformation.OSArchitecture})";

    [Vocabulary]
    public void SetSendTo(string to) => sendTo = to;

    public void SetSubject(string sub) => subject = sub;

    public void SetUserName(string uname) => nameUser = uname;

    public void SetDescription(string desc) => description = desc;

    public void SetUserID(int id) => idUser = id.ToString();

    /// <summary>Hands the mail to the player's mail program; without one the player learns where to write to.</summary>
    public void send()
    {
        var body = Uri.EscapeDataString(makeBody() + makeFooter());
        if (!PlatformServices.Browser.Open(new($"mailto:{sendTo}?subject={Uri.EscapeDataString(subject)}&body={body}")))
        {
            var dialog = DialogController.CreateDialog<InformationDialog>();
            dialog.SetMessage($"メールソフトを開けませんでした。\nお問い合わせ先：{sendTo}");
            dialog.Show();
        }
    }

    private static string makeBody() => "お問合わせ内容をご記入ください。\n※個人情報の入力はお控えください。\n";

    private string makeFooter() =>
        $"{CAUTION_STATEMENT}ユーザID : {idUser}\n端末名   : {deviceName}\nOS       : {RuntimeInformation.OSDescription}\n__END__\n";
}
