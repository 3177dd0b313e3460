using System.Text.Json;
using System.Text.Json.Nodes;

namespace Quorvel.Tools.Check;

/// <summary>The content as files and rows, each file read once. Files are named by their path below the folder.</summary>
public sealed class ContentFolder(string folder)
{
    private static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false };

    private readonly Dictionary<string, IReadOnlyList<Row>> _tables = [];
    private readonly List<Finding> _faults = [];

    /// <summary>The rows of a table; none when the file is missing.</summary>
    public IReadOnlyList<Row> this[string file]
    {
        get
        {
            if (!_tables.TryGetValue(file, out var rows))
            {
                _tables[file] = rows = Exists(file) ? [.. Read(file)] : [];
            }

            return rows;
        }
    }

    public string PathOf(string file) => Path.Combine(folder, file);

    public bool Exists(string file) => File.Exists(PathOf(file));

    /// <summary>All files below a subfolder, sorted.</summary>
    public IEnumerable<string> Files(string subfolder, string pattern = "*")
    {
        var path = PathOf(subfolder);
        return Directory.Exists(path)
            ? Directory.EnumerateFiles(path, pattern, SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
                .Order(StringComparer.Ordinal)
            : [];
    }

    /// <summary>What kept rows of a table from being read.</summary>
    public IEnumerable<Finding> FaultsOf(string file)
    {
        _ = this[file];
        return _faults.Where(fault => fault.File == file);
    }

    /// <summary>One row a line keeps the work of several writers apart, so the form is a rule and gives each row its line.</summary>
    private IEnumerable<Row> Read(string file)
    {
        var lines = File.ReadAllLines(PathOf(file));
        if (lines is ["[]" or "{}"])
        {
            yield break;
        }

        var keyed = lines is ["{", .., "}"];
        if (!keyed && lines is not ["[", .., "]"])
        {
            _faults.Add(new(file, 1, "a table begins and ends with a bracket on a line of its own"));
            yield break;
        }

        for (var i = 1; i < lines.Length - 1; i++)
        {
            if (ReadRow(file, i, lines, keyed) is { } row)
            {
                yield return row;
            }
        }
    }

    private Row? ReadRow(string file, int index, string[] lines, bool keyed)
    {
        var isLast = index == lines.Length - 2;
        var text = lines[index];
        if (text.EndsWith(',') == isLast)
        {
            _faults.Add(new(file, index + 1, isLast ? "the last row has a comma" : "the comma after the row is missing"));
        }

        text = text.TrimEnd(',');
        try
        {
            if (!keyed)
            {
                return new(file, index + 1, index.ToString(), JsonNode.Parse(text, null, Strict));
            }

            var (key, value) = JsonNode.Parse($"{{{text}}}", null, Strict)!.AsObject().Single();
            return new(file, index + 1, key, value);
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            _faults.Add(new(file, index + 1, "not one row of JSON: " + failure.Message));
            return null;
        }
    }
}
