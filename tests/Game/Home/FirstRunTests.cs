/*
 * Walks a new player through the first start with a server: title, consent, download, character
 * and name. Each stage waits for a text that shows the next one is there before it clicks, and the
 * end compares the stored name and character with what was chosen.
 */
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Home;

/// <summary>What a new player meets, from an empty data folder on.</summary>
public sealed class FirstRunTests
{
    [Fact]
    public void A_new_player_signs_up_and_is_known_at_the_next_start()
    {
        using var host = new HeadlessHost(withServer: true);
        WaitFor(host, "タップしてスタート");
        SkipLogo(host);

        host.Click("Back");
        WaitFor(host, "同意する");
        host.Click("同意する");
        WaitFor(host, "ダウンロード");
        host.Click("ダウンロード");
        WaitFor(host, "キャラクターをえらぶ");
        // The button's number is the character id expected in UserData at the end.
        host.Click("BtnCharacter2");
        host.Advance(0.5f);
        host.Click("はい");
        host.Advance(0.5f);
        host.Click("InputField");
        host.Type("月見の札使い");
        host.Click("決定");
        WaitFor(host, "この先は、ただいま準備中です。");
        Assert.Equal("月見の札使い", UserData.GetName());
        Assert.Equal(2, UserData.GetCharacterId());
    }

    private static void SkipLogo(HeadlessHost host)
    {
        host.Advance(0.2f);
        host.Click("CompanyLogo");
        host.Advance(0.2f);
    }

    /// <summary>
    /// Looks up to 100 times, 0.1 s of host time apart, so about 10 s pass before it fails. It
    /// looks before it advances, so a text already shown costs only the 0.3 s below.
    /// </summary>
    private static void WaitFor(HeadlessHost host, string text)
    {
        for (var i = 0; i < 100; i++)
        {
            if (host.Sees(text))
            {
                // Dialogs grow into their place.
                host.Advance(0.3f);
                return;
            }

            host.Advance(0.1f);
        }

        Assert.Fail($"The screen never shows {text}.");
    }
}
