/*
 * Fetches the list of presents and claims single ones through the server's API. Load asks for the
 * list, storeData turns the reply into records, and the callback receives them in a fresh list.
 */
using Quorvel.Game.Net;

namespace Quorvel.Game.Menu;

/// <summary>A present as the server lists it, without its contents. The present box itself keeps richer records.</summary>
[Vocabulary]
public sealed class PresentData(int id, int num, string message)
{
    /// <summary>
    /// In the initialisers the name means the constructor's parameter, in the methods the field, so
    /// setParam changes what the getters return.
    /// </summary>
    private int id = id;
    private int num = num;
    private string message = message;

    public PresentData(PresentData other) : this(other.id, other.num, other.message)
    {
    }

    public static void Load(Action<List<PresentData>> callback) => ApiRequest.Get(ApiPath.PresentList, response =>
    {
        List<PresentData> presents = [];
        storeData(presents, response["ret"]["present"]);
        callback(presents);
    });

    /// <summary>
    /// The server takes a list of ids, so the single id is wrapped in an array; the reply is not
    /// passed on.
    /// </summary>
    public static void receive(int id, Action callback) =>
        ApiRequest.Post(ApiPath.PresentReceive, new JSONClass { ["ids"] = new[] { id }.ToJSON() }, _ => callback());

    /// <summary>
    /// Appends to dst without clearing it, so filling the same list twice doubles its entries.
    /// </summary>
    public static void storeData(List<PresentData> dst, JSONObject src) =>
        dst.AddRange(src.Childs.Select(static row => new PresentData(row["id"].AsInt, row["num"].AsInt, row["message"].Value)));

    /// <summary>Nothing of a reply is kept.</summary>
    public static void StoreEstablished(JSONObject res) { }

    public void setParam(int id, int num, string message)
    {
        this.id = id;
        this.num = num;
        this.message = message;
    }

    public int GetId() => id;

    public int GetNum() => num;

    public string GetMessage() => message;
}
