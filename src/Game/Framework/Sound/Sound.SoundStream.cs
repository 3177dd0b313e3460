using System.Text.RegularExpressions;

namespace Quorvel.Game.Framework;

public partial class Sound
{
    /// <summary>
    /// Sounds to play, written as names joined by commas: a group in round brackets plays its members one after another,
    /// a group in square brackets one of them at random.
    /// </summary>
    public sealed partial class SoundStream
    {
        private readonly Object root;

        public SoundStream(string source) => root = Parse(source);

        /// <summary>Reads a text of bare names whose files lie in one folder.</summary>
        public SoundStream(string names, string folder) : this(AddFolder(names, folder)) { }

        public static string AddFolder(string names, string folder) => Names().Replace(names, folder + "$0");

        public static Object Parse(string source)
        {
            var open = new Stack<Group>([new(Group.MODE_SEQUENTIAL)]);
            var pending = "";
            foreach (var character in source)
            {
                switch (character)
                {
                    case '(' or '[':
                        var group = new Group(character == '(' ? Group.MODE_SEQUENTIAL : Group.MODE_RANDOM);
                        open.Peek().Add(group);
                        open.Push(group);
                        break;
                    case ')' or ']' when open.Count == 1:
                        throw new FormatException($"\"{source}\" closes a group that it has not opened");
                    case ')' or ']':
                        open.Pop().Add(new(pending));
                        pending = "";
                        break;
                    case ',' when pending.Length == 0:
                        break;
                    case ',':
                        open.Peek().Add(new(pending));
                        pending = "";
                        break;
                    default:
                        pending += character;
                        break;
                }
            }

            if (pending.Length > 0)
            {
                open.Peek().Add(new(pending));
            }

            return open.Peek();
        }

        public Object GetRoot() => root;

        /// <summary>The first path, for places that can play only one.</summary>
        public string? GetTop() => root.GetTop();

        [GeneratedRegex(@"[^(\[\]),]+")]
        private static partial Regex Names();

        /// <summary>One sound, or a group of them.</summary>
        public class Object(string path)
        {
            public readonly string path = path;

            public override string ToString() => path;

            public virtual string? GetTop() => path;
        }

        public sealed class Group(int mode) : Object("")
        {
            public const int MODE_SEQUENTIAL = 0;
            public const int MODE_RANDOM = 1;

            public readonly int mode = mode;

            private readonly List<Object> _objects = [];

            public IReadOnlyList<Object> objects => _objects;

            public void Add(Object member) => _objects.Add(member);

            public override string? GetTop() => _objects.FirstOrDefault()?.GetTop();
        }
    }
}
