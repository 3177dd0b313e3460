using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.World;

namespace Quorvel.Engine.Ui;

/// <summary>How a canvas gets to the screen.</summary>
public enum CanvasMode
{
    /// <summary>Drawn over what cameras show, but for those that draw over canvases; its world points are screen points.</summary>
    Overlay,

    /// <summary>Fills the view of a camera at a distance from it.</summary>
    Camera,

    /// <summary>Lies in the world like any object.</summary>
    World,
}

/// <summary>Draws the graphics below it, later siblings on top.</summary>
public sealed class UiCanvas : Behaviour
{
    private CanvasMode _mode;
    private WorldCamera? _camera;
    private int _order;
    [NotCopied] private CameraView? _seen;

    public UiCanvas() => Drawing = new(this);

    /// <summary>How the canvas gets to the screen.</summary>
    public CanvasMode Mode
    {
        get => _mode;
        set
        {
            _mode = value;
            NoteChange();
        }
    }

    /// <summary>The camera that shows the canvas; a canvas in camera mode without one is an overlay.</summary>
    public WorldCamera? Camera
    {
        get => _camera;
        set
        {
            _camera = value;
            NoteChange();
        }
    }

    /// <summary>Distance from the camera in camera mode, in units.</summary>
    public float PlaneDistance { get; set; } = 10;

    /// <summary>
    /// Canvases are drawn in this order. A nested canvas counts from the one around it: 0 draws it where it stands among
    /// its siblings, any other number before or after everything there.
    /// </summary>
    public int Order
    {
        get => _order;
        set
        {
            if (_order != value)
            {
                _order = value;
                NoteChange();
            }
        }
    }

    /// <summary>Screen pixels in one canvas unit; a scaler sets it.</summary>
    public float ScaleFactor { get; set; } = 1;

    /// <summary>The canvas at the top of nested ones.</summary>
    public UiCanvas RootCanvas => UiCanvases.FindRoot(Transform) ?? this;

    /// <summary>Counts up with every change of what the canvas draws, so that its camera may keep a pass at rest.</summary>
    public int DrawingVersion => Drawing.Pass.Version;

    /// <summary>True when no camera stands between the canvas and the screen.</summary>
    internal bool IsOverlay => _mode == CanvasMode.Overlay || (_mode == CanvasMode.Camera && _camera is not { IsDestroyed: false });

    /// <summary>The camera through which the player sees the canvas; null for overlays and for what nobody sees.</summary>
    internal WorldCamera? Viewer => IsOverlay ? null
        : _camera is { IsDestroyed: false } ? _camera
        : WorldCameras.FindTopmost(Object.Layer);

    /// <summary>Points of the screen to points of the canvas; null for canvases that do not follow it.</summary>
    internal Matrix4x4? PixelsToWorld { get; private set; }

    [field: NotCopied]
    internal CanvasDrawing Drawing { get; }

    /// <summary>True when a camera shows this canvas: its own one, or in world mode any camera that sees the layer.</summary>
    public bool IsSeenBy(WorldCamera camera) => !IsOverlay && IsRunning && RootCanvas == this
        && (_mode == CanvasMode.Camera ? _camera == camera : Layers.Holds(camera.CullingMask, Object.Layer));

    /// <summary>When a camera draws the canvas among sprites, meshes and particles.</summary>
    internal DrawOrder OrderIn(in CameraView view) =>
        new(SortingLayers.Order(SortingLayers.Default), Order, IsFlat: true, view.DepthOf(Transform.Position));

    /// <summary>Adds the canvas's triangles to the pass of a camera that shows it.</summary>
    public void Draw(DrawPass pass, int layers = Layers.All) => Drawing.Write(pass, layers);

    /// <summary>Screen pixels in one unit of the world at a place on the canvas, or on an object of the world that hangs there.</summary>
    internal float PixelsPerUnitAt(Vector3 place) =>
        _seen is { } view ? view.PixelsPerUnitAt(view.DepthOf(place)) : IsOverlay ? 1 : 1 / Math.Max(Transform.WorldScale.X, 1e-6f);

    /// <summary>Fits the canvas to the screen or to the view of its camera.</summary>
    internal void Fit()
    {
        _seen = Viewer?.View;
        if (_mode == CanvasMode.World)
        {
            PixelsToWorld = null;
            return;
        }

        var view = CanvasView.Of(IsOverlay ? null : _camera, PlaneDistance);
        PixelsToWorld = view.PixelsToWorld;
        if (Get<UiCanvasScaler>() is { IsRunning: true } scaler)
        {
            ScaleFactor = scaler.FactorFor(view.Pixels);
        }

        var rect = Object.UseRect();
        rect.SizeDelta = view.Pixels / ScaleFactor;
        if (!IsOverlay && _camera!.Transform.IsWithin(rect))
        {
            // Following a camera that it carries, the canvas would run away with it.
            PixelsToWorld = null;
            return;
        }

        var fromCentre = (rect.Pivot - new Vector2(0.5f)) * view.Pixels * view.UnitsPerPixel;
        var position = view.Centre + Vector3.Transform(new(fromCentre, 0), view.Rotation);
        rect.Rotation = view.Rotation;
        // Below a parent the last digits never settle, and a canvas at rest must not look moved.
        if ((rect.Position - position).Length() > 1e-4f * view.UnitsPerPixel)
        {
            rect.Position = position;
        }

        rect.LocalScale = new Vector3(view.UnitsPerPixel * ScaleFactor) / (rect.Parent?.WorldScale ?? Vector3.One);
        if (IsOverlay)
        {
            Drawing.Pass.ViewProjection = Matrix4x4.CreateScale(2 / view.Pixels.X, 2 / view.Pixels.Y, 0)
                * Matrix4x4.CreateTranslation(-1, -1, 0);
        }
    }

    /// <summary>Fits the canvas before its first frame, so that whoever starts now finds the right sizes.</summary>
    internal void Refit()
    {
        if (IsRunning && RootCanvas == this)
        {
            Fit();
        }
    }

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        UiCanvases.Add(this);
        NoteChange();
        Refit();
    }

    /// <inheritdoc/>
    protected override void OnDisabled()
    {
        UiCanvases.Remove(this);
        NoteChange();
    }

    /// <inheritdoc/>
    protected internal override void OnParentChanged() => NoteChange();

    private void NoteChange()
    {
        if (IsAwake)
        {
            Drawing.NoteOrder();
            UiCanvases.NoteRoots(Transform);
        }
    }
}
