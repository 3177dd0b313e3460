namespace Quorvel.Game.Master;

/// <summary>The whole catalogue.</summary>
public static class MasterData
{
    /// <summary>In this order: rows link to rows of the tables before them.</summary>
    private static readonly Action<onComplete>[] Tables =
    [
        UserLevelData.Load,
        ItemData.Load,
        UseItemData.Load,
        SkillData.Load,
        SpellData.Load,
        EvolveData.Load,
        CardData.Load,
        StampData.Load,
        BoosterData.Load,
        ShopData.Load,
        LoginBonusData.Load,
        MonsterData.Load,
        NpcData.Load,
        QuestScheduleData.Load,
        QuestData.Load,
        QuestGroupData.Load,
        MissionData.Load,
        PurchaseData.Load,
        TrimmingData.Load,
        EffectData.Load,
        SkinData.Load,
        TitleData.Load,
        RankData.Load,
        DefineData.Load,
        ItemPackData.Load,
        TutorialData.Load,
        SeData.Load,
        SystemVoiceData.Load,
        JokerTimeData.Load,
        TipsData.Load,
        VSFestivalSchedule.Load,
        BoosterSchedule.Load,
        DummyPlayerData.Load,
        PrebuiltDeckData.Load,
        SleeveData.Load,
        HomeBannerData.Load,
        BoosterEffectData.Load,
    ];

    /// <summary>What the title screen needs before the player has signed in.</summary>
    private static readonly Action<onComplete>[] TitleTables =
        [SeData.Load, SystemVoiceData.Load, TipsData.Load, TitleSchedule.Load, DefineData.Load];

    private static int loadCnt;

    /// <summary>Told when a table, or the whole catalogue, is ready for use.</summary>
    public delegate void onComplete();

    /// <summary>Told when the game cannot run: a message for the player.</summary>
    public delegate void onError(string message);

    /// <summary>
    /// Loads every table anew. Broken rows and lesser tables are only logged, but without cards, items, quests or settings
    /// there is no game.
    /// </summary>
    public static void Load(onComplete callback, onError onError)
    {
        Reset();
        foreach (var load in Tables)
        {
            load(() => loadCnt++);
        }

        if (FindEmptyTable() is { } file)
        {
            loadCnt = 0;
            GameLog.Error($"{nameof(MasterData)} has no rows in {file}");
            onError($"ゲームデータを読み込めませんでした。\nゲームを起動し直してください。\n（{file}）");
            return;
        }

        callback();
    }

    public static void LoadTitle(onComplete? callback)
    {
        foreach (var load in TitleTables)
        {
            load(static () => { });
        }

        callback?.Invoke();
    }

    public static bool IsLoaded() => loadCnt == Tables.Length;

    public static void Reset()
    {
        loadCnt = 0;
        MobAppearData.Clear();
    }

    private static string? FindEmptyTable() =>
        CardData.Count() == 0 ? "card.json"
        : ItemData.Count() == 0 ? "item.json"
        : QuestData.Count() == 0 ? "quest.json"
        : DefineData.Count() == 0 ? "define.json"
        : null;
}
