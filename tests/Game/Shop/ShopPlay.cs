using Quorvel.Engine;
using Quorvel.Engine.Audio;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Shop;
using Quorvel.Support;
using static Quorvel.Game.Shop.SceneBoosterResult.BoosterEffector;

namespace Quorvel.Game.Tests.Shop;

/// <summary>What the tests of boosters and shop share.</summary>
internal static class ShopPlay
{
    public const int Common = 200101;
    public const int Rare = 200110;
    public const int HighRare = 200112;
    public const int SuperRare = 200108;
    public const int Spell = 400105;
    public const int Summon = 300111;
    public const string Skip = "UI_Btn_10005450_Skip";

    public static SceneBoosterResult.BoosterEffector Show => ((SceneBoosterResult)SceneBase.GetCurrent()!).effector!;

    public static IEnumerable<SoundSource> LoopingEffects => Scenes.Find("modules")!.Roots.Where(static root => root.Name != "BgmAudioSource")
        .SelectMany(static root => root.FindAllBelow<SoundSource>()).Where(static source => source is { Loop: true, IsPlaying: true });

    /// <summary>Cards by their ids; a negative one is obtained for the first time.</summary>
    public static List<BuyCard> Drawn(params IEnumerable<int> ids) => [.. ids.Select(static id => new BuyCard(Math.Abs(id), id < 0))];

    public static List<BuyCard> Commons(int count) => Drawn(Enumerable.Repeat(Common, count));

    /// <summary>Begins an opening; returns in its first frame.</summary>
    public static void OpenPacks(this PlayerHost host, List<BuyCard> cards)
    {
        SceneBase.GetCurrent()!.StartScene(SceneBoosterResult.Scene, SceneBoosterResult.MakeIntent(cards, [], 2000, 1000), 0);
        host.AdvanceUntil(() => host.ScreenName == "BoosterResult", "The opening never begins.");
    }

    public static void WaitFor(this PlayerHost host, SHOW_STATE state) =>
        host.AdvanceUntil(() => Show.stateShow == state, $"The show never comes to {state}.");

    /// <summary>Taps where no card ever lies.</summary>
    public static void TapBeside(this PlayerHost host) => host.Click(ScreenObjects.Spot(0.004f, 0.25f));

    /// <summary>A moment of a screen that has just been opened, once it has faded in.</summary>
    public static void Look(this PlayerHost host, string name)
    {
        host.Advance(0.6f);
        host.Moment(name);
    }

    public static (int Crystals, int Cards) Wealth(this PlayerHost host) =>
        host.AtServer(static player => (player.FreeCrystals + player.PaidCrystals, player.Cards.Sum(static card => card.Count)));

    public static int Asked(this PlayerHost host, string call) => host.Requests.Count(line => line.Contains($"/api/current/{call}", StringComparison.Ordinal));
}
