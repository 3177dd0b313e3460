using System.Runtime.CompilerServices;

namespace Quorvel.Support;

public partial class HeadlessHost
{
    /// <summary>
    /// Marks a state that a player sees, and fails on what they would call broken. Where QUORVEL_PICTURES names a folder, the
    /// picture is saved there first, under the area of the test: <c>Home-login-bonus.png</c>.
    /// </summary>
    /// <param name="name">What is seen, in small letters with hyphens.</param>
    /// <param name="except">Names of objects that are meant to look so, with all that lies in them: a closed drawer, a ticker.</param>
    /// <param name="test">Filled in by the compiler.</param>
    public void Moment(string name, string[]? except = null, [CallerFilePath] string test = "")
    {
        if (Environment.GetEnvironmentVariable("QUORVEL_PICTURES") is { Length: > 0 } folder)
        {
            var area = test.Split('/', '\\').SkipWhile(static part => part != "tests").ElementAtOrDefault(2) ?? "Game";
            Directory.CreateDirectory(folder);
            Picture(Path.Combine(folder, $"{Path.GetFileNameWithoutExtension(area)}-{name}.png"));
        }

        if (Flaws.OnScreen(except ?? []).ToList() is [_, ..] flaws)
        {
            throw new InvalidOperationException($"At the moment {name} on {ScreenName}:\n{string.Join('\n', flaws.Distinct())}");
        }
    }
}
