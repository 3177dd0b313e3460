using System.Buffers;
using System.Runtime.InteropServices;
using Quorvel.Engine.Drawing;

namespace Quorvel.Desktop.Rendering;

/// <summary>
/// Remembers everything that went into the picture in the window. It compares what is drawn, not whether something was touched:
/// much moves that nobody sees.
/// </summary>
internal sealed class LastFrame
{
    private Ingredients _last = new();
    private Ingredients _next = new();

    /// <summary>Remembers a frame; false when it looks like the one before.</summary>
    public bool Replace(IReadOnlyList<DrawPass> passes, in Surface surface, int arrivedPictures)
    {
        _next.Clear();
        _next.Add((surface.Framebuffer, surface.Width, surface.Height, surface.Screen, arrivedPictures));
        for (var i = 0; i < passes.Count; i++)
        {
            _next.Add(passes[i]);
        }

        (_last, _next) = (_next, _last);
        return !_last.IsLike(_next);
    }

    /// <summary>The window has lost its picture.</summary>
    public void Forget() => _last.Clear();

    private sealed class Ingredients
    {
        private readonly ArrayBufferWriter<byte> _values = new();
        private readonly List<Texture?> _textures = [];

        public bool IsLike(Ingredients other) => _values.WrittenSpan.SequenceEqual(other._values.WrittenSpan)
            && CollectionsMarshal.AsSpan(_textures).SequenceEqual(CollectionsMarshal.AsSpan(other._textures));

        public void Clear()
        {
            _values.ResetWrittenCount();
            _textures.Clear();
        }

        /// <summary>Bytes are compared, so the value must have no gaps between its fields.</summary>
        public void Add<T>(T value) where T : unmanaged => _values.Write(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value)));

        public void Add(DrawPass pass)
        {
            _textures.Add(pass.Target);
            Add((pass.ViewProjection, pass.Viewport, pass.Clear, pass.Background, pass.Commands.Length));
            _values.Write(MemoryMarshal.AsBytes(pass.Vertices));
            foreach (ref readonly var command in pass.Commands)
            {
                var switches = (command.DepthTest ? 1 : 0) | (command.IsSolid ? 2 : 0) | (command.OneSided ? 4 : 0);
                _textures.Add(command.Texture);
                Add((command.Count, command.Blend, command.Grey, switches, command.Texture.Version));
                for (var clip = command.Clip; clip is not null; clip = clip.Outer)
                {
                    _textures.Add(clip.Shape);
                    Add((clip.WorldToUnit, clip.ShapeUv, clip.SoftEdges));
                }
            }
        }
    }
}
