/*
 * Holds the content's JSON tables against their schemas and yields a finding for each departure.
 * Run is an iterator, so nothing is checked until the caller enumerates it. It goes through the
 * tables that exist, then through those the schemas name but the folder lacks, and ends with the
 * unused entries. One References object is shared with FieldKinds and NameFromPrograms, so Unused
 * has to be asked after both have done their part.
 */
using System.Text.Json.Nodes;
using Quorvel.Game.Master;

namespace Quorvel.Tools.Check;

/// <summary>Every file is a table of ours, and every row has the fields it needs, no others, and only names what exists.</summary>
internal sealed class TableFields : ICheck
{
    /// <summary>Documents of the server that are no tables.</summary>
    private static readonly string[] Documents = ["server/banned_words.json", "server/information.json", "server/new_player.json"];

    public IEnumerable<Finding> Run(ContentFolder content)
    {
        var references = new References(content);
        var kinds = new FieldKinds(content, references);
        foreach (var file in content.Files("master", "*.json").Concat(content.Files("server", "*.json")).Except(Documents))
        {
            var fields = Schema.FieldsOf(file);
            if (fields is null)
            {
                yield return new(file, 1, "no table has this name");
                continue;
            }

            foreach (var fault in content.FaultsOf(file).Concat(CheckRows(content[file], fields, kinds)))
            {
                yield return fault;
            }
        }

        // A key with an asterisk is a pattern for several files, so no single file can be missing
        // for it.
        foreach (var missing in Schema.Tables.Keys.Where(file => !file.Contains('*') && !content.Exists(file)))
        {
            yield return new(missing, 1, "the table is missing");
        }

        NameFromPrograms(content, references);
        foreach (var unused in references.Unused())
        {
            yield return unused;
        }
    }

    private static IEnumerable<Finding> CheckRows(IReadOnlyList<Row> rows, string schema, FieldKinds kinds)
    {
        // A schema is words parted by blanks: "id:int! note:text" gives id of kind int, required,
        // and note of kind text, optional. A word without exactly one colon throws.
        var fields = schema.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(field => field.TrimEnd('!').Split(':') is [var name, var kind] ? (name, kind, isRequired: field.EndsWith('!')) : throw new FormatException(field))
            .ToDictionary(field => field.name);
        // The first row with a key passes; three rows with the same key give two findings.
        foreach (var again in rows.GroupBy(row => row.Key).SelectMany(group => group.Skip(1)))
        {
            yield return again.Says($"{again.Key} stands there twice");
        }

        foreach (var row in rows.Where(row => row.Value is JsonObject))
        {
            foreach (var (name, _) in row.Value!.AsObject())
            {
                if (!fields.TryGetValue(name, out var field))
                {
                    yield return row.Says($"nothing reads \"{name}\"");
                }
                else if (kinds.FindFault(field.kind, row, name, field.isRequired) is { } fault)
                {
                    yield return row.Says($"{name}: {fault}");
                }
            }

            foreach (var field in fields.Values.Where(field => field.isRequired && row[field.name] is null))
            {
                yield return row.Says($"\"{field.name}\" is missing");
            }
        }
    }

    /// <summary>Arguments of programs name skills and cards too.</summary>
    private static void NameFromPrograms(ContentFolder content, References references)
    {
        foreach (var step in content["master/spell.json"].Concat(content["master/skill.json"]).Where(step => step.Int("func") == SpellData.FUNC_SKILL_ENCHANT))
        {
            // Only the first of the comma-separated arguments names a skill: "12,3" resolves "12".
            references.Resolve("skill", step.Text("args").Split(',')[0]);
        }
    }
}
