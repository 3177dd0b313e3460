/*
 * One counter of UserMissionProgress, written to its file by JsonSerializer and to the server's
 * report by ToJSON.
 */
namespace Quorvel.Game.Profile;

public static partial class UserMissionProgress
{
    /// <summary>How often, or how much, an event happened with the same arguments.</summary>
    private sealed class Mission(int func, int[]? args, int progress)
    {
        /// <summary>
        /// One name for each argument by position, so an event can carry three at the most.
        /// </summary>
        private static readonly string[] ArgumentNames = ["x", "y", "z"];

        public int func { get; } = func;

        public int[]? args { get; } = args is { Length: > 0 } ? args : null;

        public int progress { get; set; } = progress;

        /// <summary>
        /// Leaves progress out, so that Add finds the counter to raise; the order of arguments
        /// matters.
        /// </summary>
        public bool Equals(Mission other) =>
            func == other.func && (args ?? []).SequenceEqual(other.args ?? []);

        public JSONClass ToJSON()
        {
            var json = new JSONClass { ["func"] = func };
            for (var i = 0; i < args?.Length; i++)
            {
                json[ArgumentNames[i]] = args[i];
            }

            json["val"] = progress;
            return json;
        }
    }
}
