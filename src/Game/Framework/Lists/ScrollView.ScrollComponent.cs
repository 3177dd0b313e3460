/*
 * Routes pointer input between a ScrollView and the scroll rectangle around it. The engine calls
 * the overrides, which hand a drag either to the surrounding rectangle or to the view's virtual
 * handlers; those return through the BaseOn methods to the engine's own scrolling. OnPotentialDrag
 * must run first, as it finds the parent that OnBeginDrag weighs, and the choice made there holds
 * until OnEndDrag. Without a view, drags that stay here move nothing.
 */
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

public partial class ScrollView
{
    /// <summary>
    /// The engine's scroll rectangle with one more rule: a drag that starts across its own direction moves the scroll
    /// view around it, for its whole length, and so does the wheel.
    /// </summary>
    public sealed class ScrollComponent : ScrollRect
    {
        private ScrollView? view;
        [NotCopied] private ScrollRect? parent;
        [NotCopied] private bool dispatchParent;

        /// <summary>The component of an object; a plain scroll rectangle is exchanged for one with the same settings.</summary>
        internal static ScrollComponent On(SceneObject item)
        {
            if (item.Get<ScrollRect>() is not { } plain)
            {
                var added = item.Add<ScrollComponent>();
                added.Horizontal = false;
                return added;
            }

            if (plain is ScrollComponent present)
            {
                return present;
            }

            plain.Destroy();
            var component = item.Add<ScrollComponent>();
            component.Content = plain.Content;
            component.Horizontal = plain.Horizontal;
            component.Vertical = plain.Vertical;
            component.Movement = plain.Movement;
            component.Elasticity = plain.Elasticity;
            component.Inertia = plain.Inertia;
            component.DecelerationRate = plain.DecelerationRate;
            component.ScrollSensitivity = plain.ScrollSensitivity;
            component.Viewport = plain.Viewport;
            component.HorizontalBar = plain.HorizontalBar;
            component.VerticalBar = plain.VerticalBar;
            component.SoftEnd = plain.SoftEnd;
            // Listeners move over before the ScrollView constructor calls SetView; assigned after
            // that, this would drop the handler added there.
            component.Changed = plain.Changed;
            return component;
        }

        public void SetView(ScrollView view)
        {
            // Subscribes on the first call only. The handler reads the field when it runs, so a
            // later view takes over the notices without a second subscription.
            if (this.view is null)
            {
                Changed += _ => this.view!.TellScrollChanged();
            }

            this.view = view;
        }

        public override void OnPotentialDrag(PointerEvent pointer)
        {
            // The direction is still unknown, so both the parent and the own view are prepared.
            // The search begins one level up, so that it cannot find this component itself.
            parent = Transform.Parent?.Object.FindInParents<ScrollRect>();
            parent?.OnPotentialDrag(pointer);
            view?.OnInitializePotentialDrag(pointer);
        }

        public override void OnBeginDrag(PointerEvent pointer)
        {
            // With Horizontal set, a first step of (3, -8) gives along 3 and across -8; 3 < 8
            // sends the drag to the parent. Equal parts stay here. If both directions are on, X
            // counts as along.
            var (across, along) = Horizontal ? (pointer.Delta.Y, pointer.Delta.X) : (pointer.Delta.X, pointer.Delta.Y);
            dispatchParent = parent is not null && (Horizontal || Vertical) && Math.Abs(along) < Math.Abs(across);
            if (dispatchParent)
            {
                parent!.OnBeginDrag(pointer);
            }
            else
            {
                view?.OnBeginDrag(pointer);
            }
        }

        public override void OnDrag(PointerEvent pointer)
        {
            if (dispatchParent)
            {
                parent!.OnDrag(pointer);
            }
            else
            {
                view?.OnDrag(pointer);
            }
        }

        public override void OnEndDrag(PointerEvent pointer)
        {
            if (dispatchParent)
            {
                // Cleared before the call, so the flag is down even if the parent's handler
                // throws.
                dispatchParent = false;
                parent!.OnEndDrag(pointer);
            }
            else
            {
                view?.OnEndDrag(pointer);
            }
        }

        public override void OnScroll(PointerEvent pointer)
        {
            // The wheel needs no press beforehand, so the parent is looked up afresh. Only the
            // nearest scroll rectangle counts, and only if it scrolls vertically.
            var isAcross = Horizontal && !Vertical && pointer.Scroll.X == 0;
            if (isAcross && Transform.Parent?.Object.FindInParents<ScrollRect>() is { Vertical: true } around)
            {
                around.OnScroll(pointer);
            }
            else
            {
                base.OnScroll(pointer);
            }
        }

        /// <summary>
        /// The view's handlers must call these BaseOn methods; the overrides above would lead
        /// straight back to the view without end.
        /// </summary>
        public void BaseOnInitializePotentialDrag(PointerEvent pointer) => base.OnPotentialDrag(pointer);

        public void BaseOnBeginDrag(PointerEvent pointer) => base.OnBeginDrag(pointer);

        public void BaseOnDrag(PointerEvent pointer) => base.OnDrag(pointer);

        public void BaseOnEndDrag(PointerEvent pointer) => base.OnEndDrag(pointer);
    }
}
