/*
 * Pins the signature for fixed bodies, nonce and key, so that a change to how it is computed,
 * which would shut out existing clients, fails here.
 */
using Quorvel.Server.Api;

namespace Quorvel.ServerTests.Api;

public class SignatureTests
{
    [Theory]
    [InlineData("{}", "1A189E406CCC519797119389F7BEC97C4D824DC8")]
    [InlineData("{\"id\":10011, \"deck_id\":1}", "662F2AE1DF2413E37CC3F981A95BB9CB967D0BED")]
    public void Bodies_have_the_signature_that_clients_send(string body, string signature)
    {
        var nonce = Convert.FromHexString("0102030405060708090A0B0C0D0E0F1011121314");
        var key = Convert.FromHexString("00112233445566778899AABBCCDDEEFF00112233");

        Assert.True(Signature.IsValid(signature, System.Text.Encoding.UTF8.GetBytes(body), nonce, key));
    }
}
