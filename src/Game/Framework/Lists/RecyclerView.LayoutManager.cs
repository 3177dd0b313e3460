namespace Quorvel.Game.Framework;

public partial class RecyclerView
{
    /// <summary>The content of a recycler view: places the items and says which of them have views.</summary>
    public abstract class LayoutManager : ViewGroup
    {
        private readonly Dictionary<int, View> views = [];

        protected LayoutManager(SceneObject obj) : base(obj)
        {
        }

        /// <summary>The items that have views.</summary>
        protected Dictionary<int, View>.KeyCollection BoundPositions => views.Keys;

        /// <summary>Starts over from the list's present data.</summary>
        public void Layout(RecyclerView recycler)
        {
            foreach (var position in views.Keys)
            {
                RemoveViewByPosition(recycler, position);
            }

            Measure(recycler);
            onScrollChanged(recycler);
        }

        /// <summary>Gives views to the items in the window and takes them from those outside.</summary>
        public void onScrollChanged(RecyclerView recycler)
        {
            ShowWindow(recycler);
            recycler.HideFree();
        }

        public View? FindViewByPosition(int position) => views.GetValueOrDefault(position);

        /// <summary>Takes up the number of items and their size.</summary>
        protected abstract void Measure(RecyclerView recycler);

        /// <summary>Adds and removes views by what the window shows.</summary>
        protected abstract void ShowWindow(RecyclerView recycler);

        protected View AddViewByPosition(RecyclerView recycler, int position)
        {
            var view = recycler.GetItemView(position, this);
            views.Add(position, view);
            if (view.GetTransform().Parent != rect)
            {
                AddView(view);
                view.SetAnchor(0, 0, 1, 1);
            }

            return view;
        }

        protected void RemoveViewByPosition(RecyclerView recycler, int position)
        {
            if (views.Remove(position, out var view))
            {
                recycler.Recycle(view);
            }
        }
    }
}
