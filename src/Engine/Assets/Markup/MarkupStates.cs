/*
 * Turns State elements into an AnimationController and gives it to an object's AnimationPlayer.
 * Apply takes the shared controller first, then has Read lay the object's own states over it, then
 * checks the state to play first. Read calls ReadOne for each state, which leaves its tracks to
 * MarkupTrack. With a null owner Read still works, but targets cannot be checked; CheckShared does
 * that later for an object that uses the states. Missing targets are logged and their tracks stay.
 */
using System.Xml.Linq;
using Quorvel.Engine.Animation;

namespace Quorvel.Engine.Assets.Markup;

/// <summary>Reads animation states.</summary>
/// <param name="scope">Where colours and pictures come from.</param>
/// <param name="owner">The object that plays them; null for a file of shared states.</param>
internal sealed class MarkupStates(MarkupScope scope, SceneObject? owner)
{
    private sealed record ReadState(int Layer, AnimationState State);

    /// <summary>Gives the object the states that its element holds or names, on top of those it has.</summary>
    public void Apply(MarkupAttributes attributes)
    {
        var own = attributes.Element.Element("States");
        var (shared, first) = (attributes.Text("states"), attributes.Text("play"));
        // Without any of the three the object gets no player.
        if (owner is null || (own is null && shared is null && first is null))
        {
            return;
        }

        var player = owner.GetOrAdd<AnimationPlayer>();
        if (shared is not null)
        {
            // This replaces a controller that came with a template, also when nothing is found.
            player.Controller = scope.Find(typeof(AnimationController), shared) as AnimationController;
            CheckShared(player.Controller, shared, attributes);
        }

        if (own is not null)
        {
            player.Controller = Read(owner.Name, own, player.Controller);
        }

        if (first is not null && player.Controller?.Find(first) is null)
        {
            attributes.Report("play", $"There is no state {first}.");
        }
        else
        {
            // Without a play attribute the first state stays as it was, such as the one from a
            // template.
            player.FirstState = first ?? player.FirstState;
        }
    }

    /// <summary>The states of an element, and of another controller those that it does not have itself.</summary>
    public AnimationController Read(string name, XElement element, AnimationController? others = null)
    {
        var states = new List<ReadState>();
        foreach (var child in element.Elements())
        {
            // The first of two states with one name wins; the second is logged and left out.
            if (child.Name.LocalName == "State" && child.Attribute("name") is { } stateName
                && !states.Exists(known => known.State.Name == stateName.Value))
            {
                states.Add(ReadOne(stateName.Value, child));
            }
            else
            {
                MarkupScope.Report(child, "States hold State elements, each with a name of its own.");
            }
        }

        // With no other controller the comparison with null is false and the loop does not run.
        // Own states are in the list already, so they win over others of the same name.
        for (var layer = 0; layer < others?.Layers.Count; layer++)
        {
            states.AddRange(others.Layers[layer]
                .Where(other => !states.Exists(known => known.State.Name == other.Name))
                .Select(other => new ReadState(layer, other)));
        }

        // This waits for the merge, so that a state may lead to one of the other controller.
        foreach (var next in element.Elements().Attributes("next").Where(next => !states.Exists(known => known.State.Name == next.Value)))
        {
            MarkupScope.Report(next, $"There is no state {next.Value}.");
        }

        var layers = states.Count == 0 ? 0 : states.Max(state => state.Layer) + 1;
        // The place in the list is the layer number, so gaps are filled with empty layers: states
        // on 0 and 2 give three layers, the middle one empty.
        return new(name, [.. Enumerable.Range(0, layers).Select(AnimationState[] (layer) =>
            [.. states.Where(state => state.Layer == layer).Select(state => state.State)])]);
    }

    private ReadState ReadOne(string name, XElement element)
    {
        var attributes = new MarkupAttributes(element, scope, withDefaults: false);
        attributes.ReportOthers("name", "time", "loop", "speed", "next", "layer");
        var seconds = attributes.Read<float>("time");
        var tracks = new List<AnimationTrack>();
        foreach (var child in element.Elements())
        {
            try
            {
                tracks.Add(new MarkupTrack(scope, child, seconds).Read());
            }
            catch (FormatException fault)
            {
                // A faulty track is left out and the others stay.
                MarkupScope.Report(child, fault.Message);
            }
        }

        foreach (var child in element.Elements().Where(child => !Finds(child.Attribute("of")?.Value ?? "")))
        {
            MarkupScope.Report(child, $"There is no object {child.Attribute("of")!.Value}.");
        }

        // Without a time the state lasts until its latest track ends: ends at 0.3 and 0.5 give
        // 0.5, and no tracks give 0.
        return new(attributes.Read<int>("layer") ?? 0, new(name, seconds ?? tracks.Select(track => track.End).DefaultIfEmpty().Max())
        {
            Loop = attributes.Read<bool>("loop") ?? false,
            Speed = attributes.Read<float>("speed") ?? 1,
            Next = attributes.Text("next"),
            Tracks = tracks,
        });
    }

    private void CheckShared(AnimationController? controller, string path, MarkupAttributes attributes)
    {
        if (controller is null)
        {
            attributes.Report("states", $"There are no states {path}.");
            return;
        }

        foreach (var track in controller.Layers.SelectMany(static layer => layer).SelectMany(static state => state.Tracks))
        {
            if (!Finds(track.Target))
            {
                attributes.Report("states", $"{path} moves an object {track.Target}, which is missing here.");
            }
        }
    }

    private bool Finds(string target) => target.Length == 0 || owner is null || owner.Transform.FindBelow(target) is not null;
}
