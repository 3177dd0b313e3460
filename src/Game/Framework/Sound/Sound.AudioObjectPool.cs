/*
 * Lends out sound sources from a recycler with a capacity of four, each a child of the pool's
 * object. A source is activated when lent and stopped and deactivated when returned. When none is
 * left, the one that began playing earliest is taken back, so a borrower can lose its source to a
 * later one.
 */
namespace Quorvel.Game.Framework;

public partial class Sound
{
    /// <summary>A few sources that lie below one object and are used in turn.</summary>
    public sealed class AudioObjectPool : ObjectWrapper
    {
        private readonly AudioRecycler recycler;

        public AudioObjectPool(SceneObject obj) : base(obj) => recycler = new(this);

        public AudioObject Get() => recycler.Get();

        public void Recycle(AudioObject obj) => recycler.Recycle(obj);

        public void RecycleAll() => recycler.RecycleAll();

        private sealed class AudioRecycler(AudioObjectPool pool) : ObjectRecycler<AudioObject>(maxCapacity: 4)
        {
            public override AudioObject Get()
            {
                if (IsExhausted)
                {
                    GameLog.Warning(ExhaustedMessage);
                    // With start times 500, 300, 900 and 700, the source of 300 is cut off.
                    Recycle(used.MinBy(static source => source.playTime)!);
                }

                var source = base.Get();
                source.SetActive(true);
                return source;
            }

            public override void Recycle(AudioObject obj)
            {
                // A source that is not lent out is ignored, so returning it twice does no harm.
                if (IsActive(obj))
                {
                    obj.Stop();
                    obj.SetActive(false);
                    base.Recycle(obj);
                }
            }

            public void RecycleAll()
            {
                // Loops over a copy, since recycling changes the used collection.
                foreach (var source in used.ToArray())
                {
                    Recycle(source);
                }
            }

            protected override AudioObject Instantiate()
            {
                var source = new AudioObject();
                pool.AddChild(source);
                return source;
            }
        }
    }
}
