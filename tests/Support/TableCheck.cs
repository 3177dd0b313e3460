/*
 * Holds the table on the screen against the rules engine and throws when they disagree.
 * ScreenFighter.AwaitMove calls Assert once the screen has been calm for a set number of frames
 * and the engine is ready, as the views must have come to rest first. Side, Highlights and Strays
 * each yield lines of text, and no lines mean agreement. The spell that HeldUp finds counts as
 * part of the own hand in Side and is excused in Strays.
 */
using Quorvel.Engine;
using Quorvel.Engine.Ui;
using Quorvel.Game.Battle.Play;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Support;

/// <summary>Compares a battle table at rest with its engine: hands, units, numbers, lives, highlights and who is dimmed.</summary>
public static class TableCheck
{
    /// <summary>Where cards may be seen besides the hands.</summary>
    private static readonly string[] Showcases = ["PreTurnView", "CardInfoView", "DeckView", "JokerTimeScene", "SummonPreview"];

    public static void Assert(BattleScene screen)
    {
        var self = screen.GetSelfPlayer();
        List<string> differences = [.. Side(screen, self), .. Side(screen, self.enemy), .. Highlights(screen, self), .. Strays(screen)];
        if (differences.Count > 0)
        {
            throw new InvalidOperationException($"The table differs from the engine in turn {screen.battleManager.GetTurnCount()}:\n{string.Join('\n', differences)}");
        }
    }

    /// <summary>What both sides have in the engine, to compare it with another time.</summary>
    public static List<string> Snapshot(BattleManager battle) =>
    [
        .. ((BattleManager.Player[])[battle.GetSelfPlayer()!, battle.GetSelfPlayer()!.enemy]).SelectMany(static side =>
            side.hand.Concat(side.field).Select(static card => $"{card.gid} {card.atk}/{card.def}").Append($"life {side.life}")),
    ];

    /// <summary>The cards on the screen.</summary>
    public static IEnumerable<CardView> Cards() => ScreenObjects.All().Select(static item => item.Get<ViewComponent>()?.GetView()).OfType<CardView>();

    /// <summary>
    /// Hands are sorted by gid on both sides, so their order is not checked, whereas units have to
    /// stand in the engine's order. Life is floored at 0 on the engine's side: -3 there matches 0
    /// on the table. Plates are compared only while the field is active and the effector enabled.
    /// </summary>
    private static IEnumerable<string> Side(BattleScene screen, BattleManager.Player player)
    {
        var isOwn = player == screen.GetSelfPlayer();
        // Own cards can lie in the pre-turn view, or be held up as a spell, while the engine still
        // counts them in the hand.
        var held = screen.GetHandView(player).Cards.Concat(isOwn ? screen.preTurnView.GetCards().Concat(HeldUp(screen)) : []);
        var units = screen.GetFieldView(player).Units;
        var isSeen = screen.GetFieldView(player).IsActive() && screen.effector.IsEnabled();
        // The Joker Time card has shattered before its game begins.
        return Differ($"{player.name}'s hand", player.hand.Where(static card => !card.IsJokerTime()).Select(static card => card.gid).Order(), held.Select(static card => card.GetGid()).Order())
            .Concat(Differ($"{player.name}'s life", [Math.Max(player.life, 0)], [screen.GetPlayerView(player).GetLife()]))
            .Concat(Differ($"{player.name}'s units", player.field.Select(static card => (card.gid, card.def)), units.Select(static unit => (unit.GetGid(), unit.GetDef()))))
            .Concat(isSeen ? Differ($"{player.name}'s plates", player.field.Select(static card => $"{card.atk}/{card.def}"), units.Select(PlateOf)) : []);
    }

    private static IEnumerable<string> Highlights(BattleScene screen, BattleManager.Player self)
    {
        var (battle, hand, units) = (screen.battleManager, screen.GetHandView().Cards, screen.GetFieldView().Units);
        IEnumerable<int> playable = [.. hand.Where(static card => card.IsPlayable()).Select(static card => card.GetGid()),
            .. units.Where(static unit => unit.IsPlayable()).Select(static unit => unit.GetGid())];
        IEnumerable<int> selectable = [.. screen.handView.SelectMany(static hand => hand.Cards).Where(static card => card.IsSelectable()).Select(static card => card.GetGid()),
            .. screen.fieldView.SelectMany(static row => row.Units).Where(static unit => unit.IsSelectable()).Select(static unit => unit.GetGid())];
        if (screen.IsState(screen.stateSelectTarget))
        {
            // Players can be offered as targets too, but selectable holds only cards and units, so
            // the players' gids are left out. With the deck view open, no highlight is expected in
            // hands or rows.
            var offered = screen.deckView.IsVisible() ? [] : self.GetOfferedTargets().Where(gid => battle.GetPlayer(gid) is null);
            return Differ("playable", [], playable).Concat(Differ("selectable", offered.Order(), selectable.Order()));
        }

        if (!screen.IsState(screen.stateTurnPlay) || battle.IsDecided())
        {
            // Nothing may be selectable here, and while the opponent plays an undecided battle no
            // own unit may be dimmed either.
            return Differ("selectable", [], selectable).Concat(battle.IsPreTurn() || battle.IsSelfTurn() || battle.IsDecided() ? [] : Differ("resting", [], Resting()));
        }

        // A card that cannot be played but can go into a summon still counts as usable. With units
        // 5, 7 and 9 on the field and only 7 usable, 5 and 9 must be the dimmed ones, in that
        // order.
        var usable = self.hand.Concat(self.field).Select(static card => card.gid).Where(gid => battle.IsPlayable(gid) || battle.CanSummon(gid));
        return Differ("playable", usable.Order(), playable.Order()).Concat(Differ("selectable", [], selectable))
            .Concat(Differ("resting", self.field.Select(static card => card.gid).Except(usable), Resting()))
            .Concat(Differ("the open choice", [self.GetSelectMode()], [BattleManager.SELECT_NONE]))
            .Concat(Differ("turn-end and summon buttons", [true, battle.CanSummon() && !screen.btnBuff.IsIn()], [screen.btnTurnEnd.IsIn(), screen.btnSummon.IsIn()]));

        IEnumerable<int> Resting() => units.Where(static unit => unit.Need<SpriteObject>("Image").GetMaterial().Grey > 0).Select(static unit => unit.GetGid());
    }

    /// <summary>
    /// A card outside the hands is astray unless it lies in a showcase or is held up. One in a hand
    /// may be up to 1 from its origin, or further when selected, but its x scale must stay within
    /// 0.01 of 1 in both cases: 1.02 is reported.
    /// </summary>
    private static IEnumerable<string> Strays(BattleScene screen)
    {
        var held = screen.handView.SelectMany(static hand => hand.Cards).ToList();
        return Cards().Except(HeldUp(screen)).Where(card => !held.Contains(card) && !IsInShowcase(card.GetTransform()))
            .Concat(held.Where(static card => (card.GetPosition3D().Length() > 1 && !card.IsSelect()) || Math.Abs(card.GetScale().X - 1) > 0.01f))
            .Select(static card => $"{card.GetCard()} is astray at {ScreenObjects.PathOf(card)} {card.GetPosition3D()}");
    }

    /// <summary>The spell whose targets are being chosen.</summary>
    private static IEnumerable<CardView> HeldUp(BattleScene screen) =>
        screen.IsState(screen.stateSelectTarget) && screen.stateSelectTarget.GetMode() == BattleManager.SELECT_SPELL
            && screen.effector.GetCard(screen.stateSelectTarget.GetCard()!) is { } spell && !screen.GetHandView().Cards.Contains(spell) ? [spell] : [];

    private static bool IsInShowcase(Transform? node) => node is not null && (Showcases.Contains(node.Object.Name) || IsInShowcase(node.Parent));

    private static string PlateOf(Unit unit)
    {
        var plate = unit.GetStatusView()!;
        return $"{Number("TxtAtk")}/{Number("TxtDef")}";

        string Number(string name) => plate.GetTransform().FindBelow(name)!.Get<TextGraphic>()!.Text;
    }

    /// <summary>
    /// Order and repeats count: 3 7 against 7 3 is a difference, so callers sort both sides where
    /// order is free.
    /// </summary>
    private static IEnumerable<string> Differ<T>(string what, IEnumerable<T> engine, IEnumerable<T> table) =>
        engine.SequenceEqual(table) ? [] : [$"{what}: {string.Join(' ', engine)} in the engine, {string.Join(' ', table)} on the table"];
}
