using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;

namespace Quorvel.Game.Tests.Quests;

/// <summary>The file of the open quest, as a test reads and forges it.</summary>
internal static class SavedQuest
{
    /// <summary>The squares by their type, as boards are written here; a dot is a hole and R switches the wheel.</summary>
    private const string Letters = ".SgBmbrhF";

    public static string Path => $"{Engine.App.DataFolder}/quest";

    public static JSONObject Read() => UserData.LoadLocalData("quest")!;

    public static bool Load()
    {
        var isLoaded = false;
        QuestManager.LoadLocalSave(loaded => isLoaded = loaded);
        return isLoaded;
    }

    /// <summary>Puts a quest in play on a board of the test's own, such as "Sgg/..B", with the piece on its start.</summary>
    public static void Lay(int quest, string board, int life = 200, (int Opponent, int Seed) battle = default)
    {
        var rows = board.Split('/');
        var map = new QuestManager.QuestMap(rows[0].Length, rows.Length,
            string.Concat(rows).Select(static letter => new QuestManager.BlockInfo(letter == 'R' ? 101 : Letters.IndexOf(letter))));
        var start = map.GetStartPos();
        QuestManager.DeleteSaveData();
        UserData.SaveLocalData("quest", $$"""
            {"id":{{quest}},"deckId":1,"life":{{life}},"rltId":1,"noDamage":true,"map":{{map.ToJson().ToString()}},
            "btlId":{{battle.Opponent}},"btlSeed":{{battle.Seed}},"pos":{"x":{{start.x}},"y":{{start.y}} },"ppos":{"x":-1,"y":-1} }
            """);
        Assert.True(Load());
    }
}
