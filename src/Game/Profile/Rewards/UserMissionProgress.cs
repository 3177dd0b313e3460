using System.Text.Json;
using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using static Quorvel.Shared.MissionEvent;

namespace Quorvel.Game.Profile;

/// <summary>
/// Counts what missions ask for while the player plays. The counters wait in a file until the server gets them with the end
/// of the battle or quest, and from then on in another one until it has answered.
/// </summary>
public static partial class UserMissionProgress
{
    private const int WRITER_DELAY = 1000;
    private const string FileName = "mission";
    private const string ReportName = "mission_report";

    private static readonly DelayedWrite delaydWrite = new(Save, WRITER_DELAY);

    private static readonly List<Mission> missions = [];

    /// <summary>False until the counters of earlier runs are among the others; no write replaces their file before that.</summary>
    private static bool _isLoaded;

    /// <summary>What the server has not answered yet. A full disk may refuse its file, and later the deletion of it.</summary>
    private static JSONObject? _report;
    private static bool _isReportLoaded;

    /// <summary>False while the report has no file of its own. Until then nothing replaces that of the counters, which still holds it.</summary>
    private static bool _isReportStored = true;

    public static int QuestBattleType(int btlType) => btlType + 10;

    /// <summary>Counts an event once.</summary>
    public static void ForwardMission(int func, params int[] args) => Record(func, args, 1);

    /// <summary>Counts an event by an amount, which comes after the event's arguments.</summary>
    public static void ForwardMissionProgress(int func, params int[] argsAndProgress) =>
        Record(func, argsAndProgress[..^1], argsAndProgress[^1]);

    /// <summary>Sends what was counted; what is counted meanwhile stays for the next time.</summary>
    public static void SendMissionProgress(Action? onComplete)
    {
        Load();
        if (_report is not null)
        {
            Send(_report, () => SendMissionProgress(onComplete));
            return;
        }

        if (!_isReportLoaded || missions.Count == 0)
        {
            onComplete?.Invoke();
            return;
        }

        _report = new JSONClass
        {
            ["nonce"] = ApiRequest.GenerateNonce(0),
            ["vals"] = missions.ToJSON(static mission => mission.ToJSON()),
        };
        _isReportStored = false;
        missions.Clear();
        Save();
        Send(_report, onComplete);
    }

    /// <summary>Forgets what was counted, as when a quest is given up.</summary>
    public static void ClearAllProgress()
    {
        missions.Clear();
        _isLoaded = true;
        ForgetReport();
    }

    public static void Reset()
    {
        delaydWrite.Cancel();
        missions.Clear();
        _isLoaded = false;
        _report = null;
        _isReportLoaded = false;
        _isReportStored = true;
    }

    private static void Send(JSONObject report, Action? onComplete) => ApiRequest.PostOnce(
        ApiPath.AchievementNotify, new JSONClass { ["vals"] = report["vals"] }, report["nonce"].Value, _ =>
        {
            ForgetReport();
            onComplete?.Invoke();
        });

    private static void ForgetReport()
    {
        _report = null;
        _isReportLoaded = true;
        _isReportStored = true;
        UserData.DeleteLocalData(ReportName);
        Save();
    }

    private static void Record(int func, int[] args, int progress)
    {
        Load();
        switch (func)
        {
            case FUNC_BATTLE_JOKER_TIME_SUCCESS:
                // Three successes are also two successes and one.
                for (var successes = 1; successes < args[1]; successes++)
                {
                    Add(new(func, [args[0], successes], 1));
                }

                break;
            case FUNC_BATTLE_SPELL_BREAK when args[1] is not (CARD_HIGH_NUMBER or CARD_LOW_NUMBER):
                return;
            case FUNC_BATTLE_SPELL_BREAK or FUNC_BATTLE_COUNTER_TOUCH or FUNC_BATTLE_SPELL_DRAW or FUNC_BATTLE_SPELL_DIRECT_DAMAGE:
                args = [];
                break;
        }

        Add(new(func, args, progress));
        delaydWrite.Arm();
    }

    private static void Add(Mission counted)
    {
        if (missions.Find(counted.Equals) is { } known)
        {
            known.progress += counted.progress;
        }
        else
        {
            missions.Add(counted);
        }
    }

    private static void Load()
    {
        if (UserData.GetUid() != 0)
        {
            _isLoaded = _isLoaded || TryRead(FileName, static text => JsonSerializer.Deserialize<List<Mission>>(text)?.ForEach(Add));
            _isReportLoaded = _isReportLoaded || TryRead(ReportName, static text => _report = JSONObject.Parse(text));
        }
    }

    /// <summary>False when a file is there that cannot be read at this moment. One that is missing or damaged is as good as read.</summary>
    private static bool TryRead(string name, Action<string> take)
    {
        try
        {
            if (UserData.FindLocalDataText(name) is { } text)
            {
                take(text);
            }
        }
        catch (Exception damage) when (damage is JsonException or FormatException)
        {
            GameLog.Warning($"The file {name} is damaged: {damage.Message}");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            GameLog.Warning($"The file {name} cannot be read: {failure.Message}");
            return false;
        }

        return true;
    }

    private static void Save()
    {
        Load();
        _isReportStored = _isReportStored || UserData.SaveLocalData(ReportName, _report);
        if (!_isLoaded || !_isReportStored)
        {
            return;
        }

        delaydWrite.Cancel();
        if (missions.Count == 0)
        {
            UserData.DeleteLocalData(FileName);
        }
        else
        {
            UserData.SaveLocalData(FileName, JsonSerializer.Serialize(missions));
        }
    }
}
