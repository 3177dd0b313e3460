/*
 * Turns the store's receipt into a record, checking the signature over the decoded bytes before
 * they are parsed, so the fields come from exactly what was signed.
 */
using System.Text;
using Quorvel.Server.Platform;

namespace Quorvel.Server.Shop;

/// <summary>What the store has confirmed.</summary>
public sealed record Receipt(string Order, string Product, string Payload)
{
    /// <summary>Null when the store has not signed exactly this.</summary>
    public static Receipt? Read(string receipt, string signature, StoreKey key)
    {
        byte[] data;
        try
        {
            data = Convert.FromBase64String(receipt);
            if (!key.HasSigned(data, Convert.FromBase64String(signature)))
            {
                return null;
            }
        }
        catch (FormatException)
        {
            // Either of the two texts was not Base64; the caller sees the same null as for a wrong
            // signature.
            return null;
        }

        var values = JSONObject.Parse(Encoding.UTF8.GetString(data))!;
        return new Receipt(values["order_id"].Value, values["product_id"].Value, values["payload"].Value);
    }
}
