using Quorvel.Game.Net;

namespace Quorvel.Game.Menu;

/// <summary>A present as the server lists it, without its contents. The present box itself keeps richer records.</summary>
public sealed class PresentData(int id, int num, string message)
{
    public static void Load(Action<List<PresentData>> callback) => ApiRequest.Get("present_list", response => callback(
        [.. response["ret"]["present"].Childs.Select(static row => new PresentData(row["id"].AsInt, row["num"].AsInt, row["message"].Value))]));

    public static void receive(int id, Action callback) =>
        ApiRequest.Post("present_receive", new JSONClass { ["ids"] = new[] { id }.ToJSON() }, _ => callback());

    public int GetId() => id;

    public int GetNum() => num;

    public string GetMessage() => message;
}
