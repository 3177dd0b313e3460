using Quorvel.Server.Api;

namespace Quorvel.Server.Platform;

/// <summary>How the services of the phone's platform answer: plain JSON, or a status with a message.</summary>
internal static class PlatformReply
{
    public static async Task SendAsync(HttpContext context, Func<Arguments, Task<object>> answer)
    {
        try
        {
            using var reader = new StreamReader(context.Request.Body);
            var body = await reader.ReadToEndAsync(context.RequestAborted);
            await context.Response.WriteAsJsonAsync(await answer(Arguments.FromBody(body == "" ? "{}" : body)));
        }
        catch (Refusal refusal)
        {
            context.Response.StatusCode = refusal.Error.HttpCode;
            await context.Response.WriteAsJsonAsync(new { message = refusal.Error.Message });
        }
    }
}
