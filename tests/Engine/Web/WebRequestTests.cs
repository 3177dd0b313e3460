/*
 * Checks that a web request which cannot succeed still finishes with an error text instead of
 * throwing, whether its address leads nowhere or its receiver fails while data arrives.
 */
using Quorvel.Engine.Web;
using Quorvel.Support;

namespace Quorvel.EngineTests.Web;

public sealed class WebRequestTests : EngineFixture
{
    private sealed class FullDisk : WebReceiver
    {
        public override bool ReceiveData(ReadOnlySpan<byte> data) => throw new UnauthorizedAccessException("no room");
    }

    [Theory]
    [InlineData("nowhere")]
    [InlineData("http://example.com/")]
    [InlineData("file:///nowhere")]
    public void An_address_that_nobody_serves_is_an_answer_too(string url) => Assert.NotEmpty(Failure(new("GET", url)));

    [Fact]
    public void A_receiver_that_fails_ends_the_request()
    {
        using var server = new PageServer(new() { ["a"] = [1] });
        Assert.Equal("no room", Failure(new("GET", server.Address + "a") { Receiver = new FullDisk() }));
    }

    /// <summary>
    /// Answers arrive while frames run, so the request is sent first and read afterwards; no error
    /// becomes an empty string.
    /// </summary>
    private static string Failure(WebRequest request)
    {
        request.Send();
        FramesWithAnswers();
        Assert.True(request.IsDone);
        return request.Error ?? "";
    }
}
