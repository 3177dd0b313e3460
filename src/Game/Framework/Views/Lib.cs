using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

public static class Lib
{
    /// <summary>A canvas with its scaler.</summary>
    public sealed class Canvas : View
    {
        private readonly UiCanvasScaler canvasScaler;

        public Canvas(SceneObject obj) : base(obj)
        {
            obj.GetOrAdd<UiCanvas>();
            canvasScaler = obj.GetOrAdd<UiCanvasScaler>();
        }

        public Canvas(string path) : this(Inflate(path))
        {
        }

        /// <summary>Brings sizes and places on all canvases up to date at once.</summary>
        [Vocabulary]
        public static void ForceUpdateCanvases() => UiCanvases.ForceUpdate();

        public void SetScaleFactor(float scale) => canvasScaler.ScaleFactor = scale;
    }
}
