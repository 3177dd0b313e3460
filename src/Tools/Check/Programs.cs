/*
 * Checks programs, which are runs of rows with the same id, for steps that could not work as
 * written. Run groups spells, skills and monster actions by id and sends them through CheckSteps;
 * skills also go through CheckTriggers, which uses NextSteps and Asks to follow the jumps and find
 * the questions to the player. Monster actions get CheckMonsterStep, and CheckGuards joins cards
 * to their skills. The methods share no changing state, so their order decides only the order of
 * the findings.
 */
using Quorvel.Game.Master;
using TargetMask = Quorvel.Game.Battle.Rules.BattleManager.TargetMask;

namespace Quorvel.Tools.Check;

/// <summary>The programs of spells, skills and monster actions can run: arguments, jumps, triggers and targets fit.</summary>
internal sealed class Programs : ICheck
{
    /// <summary>
    /// As the third argument of FUNC_BUFF this means that the effect does not end.
    /// </summary>
    private const int ForEver = -1;

    /// <summary>How many arguments a function needs; one where nothing stands here.</summary>
    private static readonly Dictionary<int, int> Arguments = new()
    {
        [SpellData.FUNC_IF] = 2,
        [SpellData.FUNC_BUFF] = 3,
        [SpellData.FUNC_SKILL_ENCHANT] = 2,
        [SpellData.FUNC_ATTACK_INC] = 2,
        [SpellData.FUNC_SPELL_INVALID] = 2,
    };

    /// <summary>
    /// Using one of these is reported; the text completes the sentence "function N ...".
    /// </summary>
    private static readonly Dictionary<int, string> Retired = new()
    {
        [SpellData.FUNC_RESURRECTION] = "does nothing",
        [SpellData.FUNC_SPELL_INVALID_OLD] = $"is the old form of {SpellData.FUNC_SPELL_INVALID}",
    };

    private static readonly int[] ForCardsOnly = [SpellData.FUNC_TRAMPLE, SpellData.FUNC_RESET_ATTACK, SpellData.FUNC_DRAIN];

    public IEnumerable<Finding> Run(ContentFolder content)
    {
        // GroupBy keeps the rows in table order, so the index of a step in its group is its place
        // in the program, from which jumps are counted.
        var spells = content["master/spell.json"].GroupBy(step => step.Id).ToList();
        var skills = content["master/skill.json"].GroupBy(step => step.Id).ToList();
        var actions = content["master/action/action.json"].GroupBy(step => step.Id).ToList();
        // The list is filled before Run returns. Spells and skills may use only variables that
        // begin with "#tcnt", while monster actions may use any that begin with "#".
        return
        [
            .. spells.Concat(skills).SelectMany(program => CheckSteps([.. program], "#tcnt")),
            .. actions.SelectMany(program => CheckSteps([.. program], "#")),
            .. skills.SelectMany(skill => CheckTriggers([.. skill])),
            .. actions.SelectMany(action => action).SelectMany(CheckMonsterStep),
            .. CheckDescriptions(spells),
            .. CheckDescriptions(skills),
            .. CheckGuards(content["master/card.json"], skills),
        ];
    }

    private static IEnumerable<Finding> CheckSteps(IReadOnlyList<Row> steps, string variables)
    {
        foreach (var (index, step) in steps.Index())
        {
            var func = step.Int("func");
            var arguments = step.Text("args").Split(',');
            // Split gives at least one part even for empty text, so only functions listed in
            // Arguments get into this branch, and the lookup in the message finds its key.
            if (arguments.Length < Arguments.GetValueOrDefault(func, 1))
            {
                yield return step.Says($"function {func} needs {Arguments[func]} arguments");
            }
            else if (func == SpellData.FUNC_BUFF && step.Ints("args") is [_, > 0, not ForEver, ..])
            {
                // The second argument is the defence and the third how long it lasts: "0,2,1" is
                // reported, "0,2,-1" is not. A variable as the third argument reads as 0 and is
                // reported too.
                yield return step.Says("defence that ends kills its target: give it for ever");
            }

            // Plain numbers pass. For a spell "#tcnt" passes and "#datk" does not; with "#" as the
            // allowed start nothing can fail here.
            if (arguments.FirstOrDefault(argument => argument.StartsWith('#') && !argument.StartsWith(variables, StringComparison.Ordinal)) is { } variable)
            {
                yield return step.Says($"only monster actions know {variable}");
            }

            if (Retired.TryGetValue(func, out var reason))
            {
                yield return step.Says($"function {func} {reason}");
            }

            // The last step has nothing after it, so it must not continue. An empty cont does not
            // match the pattern and is left alone.
            if (step.Ints("cont") is [not SpellData.NOT_CONTINUE, ..] && index == steps.Count - 1)
            {
                yield return step.Says("cont leads past the last step");
            }
        }
    }

    private static IEnumerable<Finding> CheckTriggers(IReadOnlyList<Row> steps)
    {
        // Here the other player has the turn, or is just getting it, and only that one can answer a question.
        const int othersTurn = SkillData.TRIGGER_ENEMY_PUT_OTHER | SkillData.TRIGGER_DEF | SkillData.TRIGGER_DEF_END
            | SkillData.TRIGGER_SELF_TURN_END | SkillData.TRIGGER_ENEMY_TURN | SkillData.TRIGGER_ENEMY_TURN_END;
        // A trigger is a set of bits, so one bit from the other player's turn is enough, even when
        // the rest belong to the own turn.
        if (steps.FirstOrDefault(step => Asks(step) && (step.Int("trigger") & othersTurn) != 0) is { } question)
        {
            yield return question.Says("the player cannot be asked in the other one's turn: let the step choose by itself");
        }

        if (steps.FirstOrDefault(step =>
            step.Int("func") == SpellData.FUNC_PROTECTION && step.Int("trigger") != 0 && (step.Int("field") & TargetMask.SELF_FIELD) != 0) is { } chooser)
        {
            yield return chooser.Says("while its card lies on the table, this step also guards all that it could choose");
        }

        var trigger = steps[0].Int("trigger");
        // This compares the whole value, not a bit. In a first step it means that the skill never
        // starts; in a later step it is allowed, provided that another step leads there.
        if (trigger == SkillData.TRIGGER_BREAK)
        {
            yield return steps[0].Says("no skill starts when its card is broken");
        }

        // Holds the places that some step can lead to, whether or not that step is reached itself.
        // Places past the end may be among them, but the loop never looks them up.
        var chained = steps.Index().SelectMany(step => NextSteps(step.Index, step.Item)).ToHashSet();
        foreach (var (index, step) in steps.Index().Skip(1))
        {
            var isChained = chained.Contains(index);
            if (!isChained && step.Int("trigger") == SkillData.TRIGGER_BREAK)
            {
                yield return step.Says("no step leads here");
            }

            // A step that nothing leads to starts by its own trigger, so it may differ from the
            // first step.
            if (isChained && Asks(step) && step.Int("trigger") != trigger)
            {
                yield return step.Says("a step that asks the player needs the trigger of the first step, or it is lost with the answer");
            }
        }
    }

    /// <summary>The places of the steps that can follow a step.</summary>
    private static IEnumerable<int> NextSteps(int index, Row step)
    {
        // Needs at least one number in cont, which Schema demands; a missing second number counts
        // as a jump of 0, which leads to the very next step.
        var cont = step.Ints("cont");
        var jump = cont.ElementAtOrDefault(1);
        // The jump counts the steps to skip: from place 0, CONTINUE with 2 leads to 3, and
        // CONTINUE_IF with 2 to 1 or 3. For CONTINUE_RANDOM it is how many steps to draw from: 3
        // gives places 1, 2 and 3.
        return cont[0] switch
        {
            SpellData.CONTINUE or SpellData.CONTINUE_SUCCESS => [index + jump + 1],
            SpellData.CONTINUE_IF => [index + 1, index + jump + 1],
            SpellData.CONTINUE_RANDOM => Enumerable.Range(index + 1, Math.Max(jump, 1)),
            _ => [],
        };
    }

    /// <summary>
    /// True when the function needs targets, the choice is manual and the mask built from count and
    /// field cannot settle it by itself. A step with just one of these does not stop for an answer.
    /// </summary>
    private static bool Asks(Row step) =>
        SpellData.SpellEffect.IsRequireTargets(step.Int("func")) && step.Int("select") == SpellData.SELECT_MANUAL
        && !new TargetMask(step.Int("count"), step.Int("field"), 0, 0, 0, 0, null).CanAutoSelect();

    private static IEnumerable<Finding> CheckMonsterStep(Row step)
    {
        // These zones point to the card that acts, which a monster does not have; one such bit in
        // field is enough for a finding.
        const int cardZones = TargetMask.SELF | TargetMask.ATTACK | TargetMask.PUT;
        if (ForCardsOnly.Contains(step.Int("func")) || (step.Int("field") & cardZones) != 0)
        {
            yield return step.Says("a monster action has no acting card");
        }
    }

    /// <summary>Each program tells in its first step what it does, and no two tell the same.</summary>
    private static IEnumerable<Finding> CheckDescriptions(IEnumerable<IGrouping<int, Row>> programs)
    {
        var firsts = programs.Select(program => program.First()).ToList();
        // The first program with a text is left alone and each later one with the same text is
        // reported. Spells and skills come in separate calls, so a spell may share its text with a
        // skill.
        return firsts.Where(first => first.Text("desc").Length == 0).Select(first => first.Says("the first step tells what the program does"))
            .Concat(firsts.GroupBy(first => first.Text("desc")).SelectMany(same => same.Skip(1)).Select(again => again.Says("another program has the same desc")));
    }

    /// <summary>A guard that guards itself could never be attacked, nor anything behind it.</summary>
    private static IEnumerable<Finding> CheckGuards(IReadOnlyList<Row> cards, IEnumerable<IGrouping<int, Row>> skills)
    {
        // Only guards without a trigger count here; those with one are looked at in CheckTriggers.
        var guarded = skills.SelectMany(skill => skill).Where(step => step.Int("func") == SpellData.FUNC_PROTECTION && step.Int("trigger") == 0).ToLookup(step => step.Id);
        // A number list of just 0 sets no limit, so it covers the card itself. Otherwise the
        // card's own number must be in the list: "3,5" is reported for a card with number 5, not
        // for one with number 4.
        return from card in cards
               from step in guarded[card.Int("skill")]
               let numbers = step.Ints("number")
               where card.Int("type") != CardCodes.TYPE_SUMMON && (numbers is [0] || numbers.Contains(card.Int("number")))
               select card.Says("the guard guards itself");
    }
}
