using Quorvel.Engine.Platform;

namespace Quorvel.Game.Home;

/// <summary>Opens a mail to the support with what they need to know about the player's machine.</summary>
public sealed class MaillerController
{
    public const string MAIL_SUBJECT = "お客様お問い合わせ";

    private string sendTo = EMAIL_ADRESS;
    private string subject = MAIL_SUBJECT;
    private string idUser = "";

    /// <summary>The support's mailbox.</summary>
    public const string EMAIL_ADRESS = "support@quorvel.example";

    /// <summary>Kept for the support's records; the mail does not show it.</summary>
    public string nameUser { get; private set; } = "";

    /// <summary>Kept for the support's records; the mail does not show it.</summary>
    public string description { get; private set; } = "";

    public void SetSendTo(string to) => sendTo = to;

    public void SetSubject(string sub) => subject = sub;

    public void SetUserName(string uname) => nameUser = uname;

    public void SetDescription(string desc) => description = desc;

    public void SetUserID(int id) => idUser = id.ToString();

    public void send() => PlatformServices.Browser.Open(
        new($"mailto:{sendTo}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(makeBody() + makeFooter())}"));

    private static string makeBody() => "お問合わせ内容をご記入ください。\n※個人情報の入力はお控えください。\n";

    private string makeFooter() =>
        "\n\n----以下変更せずそのまま送信ください----\n"
        + $"ユーザID : {idUser}\n"
        + "端末名   : desktop\n"
        + $"OS       : {Environment.OSVersion}\n"
        + "__END__\n";
}
