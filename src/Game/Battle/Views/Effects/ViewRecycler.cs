/*
 * Reuses views by path: Get lends an idle one or makes another, and Recycle deactivates it for the
 * next caller. Views stay in the list and in the layer, so the pool grows to the largest number
 * lent at once for each path.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>Lends views of one layer by their path.</summary>
public sealed class ViewRecycler(View layer)
{
    private readonly List<ViewHolder> views = [];

    public View Get(string path)
    {
        var holder = views.Find(held => held.Path == path && !held.isActive);
        if (holder is null)
        {
            views.Add(holder = new(path, new View(path)));
            layer.AddView(holder.view);
        }

        holder.isActive = true;
        holder.view.SetActive(true);
        return holder.view;
    }

    /// <summary>Takes a view back; one from elsewhere is ignored.</summary>
    public void Recycle(View view)
    {
        if (views.Find(held => held.view == view) is { } holder)
        {
            holder.isActive = false;
            view.SetActive(false);
        }
    }

    /// <summary>
    /// Goes by the loan and not by the view's own state, so a view that its borrower deactivates
    /// still counts as active until it is recycled.
    /// </summary>
    public bool IsActive(string path) => views.Exists(held => held.Path == path && held.isActive);

    private sealed record ViewHolder(string Path, View view)
    {
        public bool isActive { get; set; }
    }
}
