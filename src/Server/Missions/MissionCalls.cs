using Quorvel.Server.Api;
using Quorvel.Server.Items;

namespace Quorvel.Server.Missions;

public static class MissionCalls
{
    [Get(ApiPath.AchievementList)]
    public static object List(PlayerCall call) => call.OpenMissions().Select(open => new
    {
        id = open.Mission.Id,
        progress = open.State.Progress,
        achievement_get_id = open.State.ClaimId,
        time_complete = open.State.Completed,
        time_reward = open.State.Rewarded,
    });

    [Post(ApiPath.AchievementRequest)]
    public static void TakeReward(PlayerCall call)
    {
        var claim = call.Arguments.Int("achievement_get_id");
        var source = new Source("ミッション報酬");
        if (call.Player.Presents.Find(present => present.Claim == claim) is { } late)
        {
            Refusal.If(!call.HasRoomFor(late.Items), ApiError.ItemsFull);
            call.Player.Presents.Remove(late);
            call.Grant(late.Items[0], source);
            return;
        }

        var (mission, state) = call.FindClaim(claim);
        Refusal.If(state?.Completed is null || state.Rewarded is not null, ApiError.Invalid);
        Refusal.If(!call.HasRoomFor(mission.Reward), ApiError.ItemsFull);
        state.Rewarded = call.Now;
        call.Grant(mission.Reward, source);
    }

    /// <summary>
    /// What happened in the client's battles and quests since it last told. It tells again until it is heard, so what cannot
    /// count is passed over: a refusal would hold up every later report.
    /// </summary>
    [Post(ApiPath.AchievementNotify)]
    public static void Notify(PlayerCall call)
    {
        foreach (var value in call.Arguments.Objects("vals"))
        {
            var (@event, amount) = (value.Int("func"), value.Int("val"));
            if (MissionEvent.ComesFromClient(@event) && amount > 0)
            {
                call.Count(@event, amount, value.OptionalInt("x"), value.OptionalInt("y"), value.OptionalInt("z"));
            }
        }
    }
}
