/*
 * Lays out one button for each filter, remembers the choice made for each, and tests quest groups
 * against all of them together. Offer comes first: it records the resting height that Slide moves
 * to and from, and fills the choices that Passes reads. A new choice is stored before onChange
 * runs, so a listener that lists the groups anew already filters by it.
 */
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Quests.Rules;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

/// <summary>The buttons that narrow ticket quests by the card of their boss.</summary>
internal sealed class BossFilters(SceneObject obj) : View(obj)
{
    private const float Pitch = 336;
    private const float SlideSeconds = 0.2f;

    private readonly Dictionary<Choices<FilterChoice>, FilterChoice> _chosen = [];
    private float panelSortY;

    public void Offer(IReadOnlyList<(string Name, Choices<FilterChoice> Choices)> filters, Action onChange)
    {
        panelSortY = GetPosY();
        foreach (var (index, (name, choices)) in filters.Index())
        {
            var button = new ButtonView("quest/ui/FilterButton");
            AddView(button);
            // Centres the buttons around 0: three filters stand at -336, 0 and 336, a single one
            // at 0.
            button.SetPosition((index - ((filters.Count - 1) / 2f)) * Pitch, 0);
            // Gives each filter an entry at once, since the click handler looks up
            // _chosen[choices] without a check.
            Choose(choices.Fallback);
            button.SetOnClickListener(_ => ChoiceBoard.Ask(choices, _chosen[choices].Code, code =>
            {
                Choose(choices[code]);
                onChange();
            }));

            void Choose(FilterChoice choice)
            {
                _chosen[choices] = choice;
                button.SetText($"{name}：{choice.Label}");
            }
        }
    }

    /// <summary>Slides down into its place, or up and away.</summary>
    public void Slide(bool isShown)
    {
        Tweens.Cancel(this);
        // Visible during the move in both directions; only the end of a slide away hides it.
        SetVisible(true);
        Tweens.MoveAnchored(this, new(GetPosX(), panelSortY + (isShown ? 0 : GetHeight())), SlideSeconds).Then(() => SetVisible(isShown));
    }

    /// <summary>A boss without a card passes every filter.</summary>
    public bool Passes(QuestGroup group)
    {
        var boss = group.GetBossId();
        // The NPC's card goes before the monster's, and 0 means that neither lookup gave one.
        var card = NpcData.Get(boss)?.cid ?? MonsterData.Get(boss)?.GetCardID() ?? 0;
        return card == 0 || _chosen.Values.All(choice => choice.Passes(new Card(card, 0)));
    }
}
