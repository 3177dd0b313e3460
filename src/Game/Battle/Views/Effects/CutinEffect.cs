/*
 * Stages the cut-in from parts that the caller sets first: the hand's name, the summoned card and
 * the card views, which move into the layer made for their number. Play then starts the sounds,
 * the hand's animation and its own, and at the end calls Stop before the caller's callback.
 * SetSummonCard must come before Play, because the rank it stores picks the sound and decides on
 * the fanfare. Stop and destruction both give the music its volume back. The cards stay on their
 * mounts until RemoveHandCard detaches them.
 */
using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Views;

/// <summary>Fills the screen when a poker hand is played: its cards, its name and, for a summon, who answers the call.</summary>
public sealed class CutinEffect : ObjectWrapper
{
    private const int FewestCards = 2;
    private const int MostCards = 5;

    /// <summary>From this rank on, a fanfare takes the music's place.</summary>
    private const int FanfareRank = 3;

    /// <summary>
    /// Indexed by level minus one, so SetPokerHandLv takes 1 (one pair) to 10 (five of a kind) and
    /// throws outside that range.
    /// </summary>
    private static readonly string[] handNamePath =
    [
        "Cutin_Hand_00001000_OnePair", "Cutin_Hand_00002000_TwoPair", "Cutin_Hand_00003000_ThreeCard", "Cutin_Hand_00004000_Straight",
        "Cutin_Hand_00005000_Flush", "Cutin_Hand_00006000_FullHouse", "Cutin_Hand_00007000_FourCard", "Cutin_Hand_00008000_StraightFlush",
        "Cutin_Hand_00009000_RoyalStraightFlush", "Cutin_Hand_00010000_FiveCard",
    ];

    private readonly ImageView name;
    private readonly ImageView handName;
    private readonly ImageView mesh;
    private readonly ImageView addMesh;
    private readonly ObjectWrapper _hand;
    private readonly HandLayer[] handLayer;
    private int summonRank;
    /// <summary>
    /// The volume to give back after a fanfare; null while this effect has not muted the music.
    /// </summary>
    private float? _musicVolume;

    public CutinEffect(SceneObject obj) : base(obj)
    {
        var sheet = new View(obj);
        name = sheet.Need<ImageView>("Name_Character");
        handName = sheet.Need<ImageView>("Name_Hand");
        mesh = sheet.Need<ImageView>("Img_Character");
        addMesh = sheet.Need<ImageView>("Img_Character_Add");
        _hand = Need<ObjectWrapper>("Hand");
        handLayer = [.. Enumerable.Range(FewestCards, MostCards - FewestCards + 1).Select(count => Need<HandLayer>($"offset_Sheets{count:D2}"))];
        Stop();
    }

    public void SetPokerHandLv(int lv) => handName.SetImageSource("battle/Cutin/Textures/" + handNamePath[lv - 1]);

    public void SetSummonCard(Card card)
    {
        mesh.SetImageSource("card/unit/" + card.GetImgPath());
        addMesh.SetImageSource("card/unit/" + card.GetImgPath());
        name.SetImageSource("card/name/" + card.GetId());
        summonRank = card.GetSummonRank();
    }

    public void AddHandCard(IReadOnlyList<View> cards)
    {
        // Cards whose views were not found are left out, so there may be fewer than a hand has.
        var layer = handLayer[Math.Clamp(cards.Count, FewestCards, MostCards) - FewestCards];
        // Exactly one layer stays active. Five cards give index 3, offset_Sheets05; a single card
        // is clamped to two and gives index 0, offset_Sheets02.
        Array.ForEach(handLayer, each => each.SetActive(each == layer));
        // Zip ends with the shorter list, so cards beyond the fifth are not moved.
        foreach (var (card, mount) in cards.Zip(layer.mtp))
        {
            // A tween still running on the card would go on changing the placement set below.
            Tweens.Cancel(card);
            card.SetParent(mount, worldPositionStays: false);
            card.SetPosition3D(new(0, 0, -100));
            card.SetRotation(Vector3.Zero);
            card.SetScale(2);
        }
    }

    [Vocabulary]
    public static void RemoveHandCard(IEnumerable<View> cards)
    {
        foreach (var card in cards)
        {
            card.SetParent((Transform?)null, worldPositionStays: false);
        }
    }

    public override void Play(string stateName, OnAnimationComplete? callback = null)
    {
        Sound.PlaySe(SeData.Get(SeData.ID.BATTLE_SKILL_CUTIN + summonRank));
        if (summonRank >= FanfareRank)
        {
            Sound.PlaySe(SeData.Get(SeData.ID.SUMMON_CUTIN_JINGLE));
            // Only the first volume is kept. If Play runs again before Stop, the current volume is
            // already 0 and would otherwise be saved as the one to restore.
            _musicVolume ??= Sound.GetBgmMasterVolume();
            Sound.SetBgmMasterVolume(0);
        }

        SetActive(true);
        _hand.Play(stateName);
        base.Play(stateName, _ =>
        {
            // Stopping first means the callback finds the effect hidden and the music back, and
            // can start another cut-in that this Stop won't end.
            Stop();
            callback?.Invoke(this);
        });
    }

    public override void Stop()
    {
        base.Stop();
        SetActive(false);
        RestoreMusic();
    }

    // Leaving the battle in mid-fanfare must not leave the game silent.
    protected override void onDestroy() => RestoreMusic();

    private void RestoreMusic()
    {
        if (_musicVolume is { } volume)
        {
            Sound.SetBgmMasterVolume(volume);
            // Clearing the value lets Stop and onDestroy both come here without overwriting a
            // volume that was set in between.
            _musicVolume = null;
        }
    }

    /// <summary>The places for a hand of one size.</summary>
    private sealed class HandLayer : ObjectWrapper
    {
        public HandLayer(SceneObject obj) : base(obj) =>
            mtp = [.. Enumerable.Range(1, MostCards).Select(k => obj.Transform.FindBelow($"offset_Card{k:D2}/mtp_Card01")?.Transform)];

        public Transform?[] mtp { get; }
    }
}
