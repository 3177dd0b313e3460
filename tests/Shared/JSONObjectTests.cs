/*
 * Fixes the behaviour of the game's JSON model, which differs from standard JSON in many places.
 * The tests cover reading and writing text, the binary form, the typed views of a leaf, and
 * members that come into being when used. The exact written form matters, spaces included, so the
 * expected texts are compared character by character. The last tests feed it damaged and very deep
 * texts, which may be refused but must not bring down the program.
 */
namespace Quorvel.SharedTests;

public sealed class JSONObjectTests
{
    [Fact]
    public void The_binary_form_gives_the_document_back_and_refuses_unknown_tags()
    {
        var document = JSONObject.Parse("""{"a":[1,"007",{"b":true}],"名":1.50,"c":[]}""")!;
        Assert.Equal(document.ToString(), JSONObject.LoadFromBase64(document.SaveToBase64()).ToString());
        Assert.EndsWith("Unknown tag: 9", Assert.Throws<FormatException>(() => JSONObject.LoadFromBase64("CQ==")).Message);
    }

    /// <summary>
    /// The rows show the rules: empty strings are dropped, null becomes the text "null", and of
    /// several roots the last one counts. A repeated key keeps its first place and takes the last
    /// value. A value is lost if the text ends before a comma or bracket follows it. Line breaks
    /// inside quotes vanish, and an invalid escape loses only its backslash.
    /// </summary>
    [Theory]
    [InlineData("""{"a":1,"b":"x","c":true,"d":null}""", """{"a":1, "b":"x", "c":true, "d":"null"}""")]
    [InlineData("""{"a":"","b":2}""", """{"b":2}""")]
    [InlineData("""["",1,2]""", "[ 1, 2 ]")]
    [InlineData("{}", "{}")]
    [InlineData("[]", "[  ]")]
    [InlineData("""{"a":1} {"b":2}""", """{"b":2}""")]
    [InlineData("""{"a":1,"b":2,"a":3}""", """{"a":3, "b":2}""")]
    [InlineData("""{"a":1""", "{}")]
    [InlineData("""{ "a b" : { "c" : [ 1 , { "d" : 2 } ] } , "e" : "x y" }""", """{"a b":{"c":[ 1, {"d":2} ]}, "e":"x y"}""")]
    [InlineData("""["a\"b\\c\/d\te","é\u00e9\u3042"]""", """[ "a\"b\\c/d\te", "ééあ" ]""")]
    [InlineData("[\"a\\nb\", \"a\nb\", a\"b c\"d]", """[ "a\nb", "ab", "ab cd" ]""")]
    [InlineData("""["\uZZ11"]""", """[ "uZZ11" ]""")]
    public void Reads_forgivingly_and_writes_the_signed_form(string text, string written) =>
        Assert.Equal(written, JSONObject.Parse(text)!.ToString());

    /// <summary>
    /// A bracket too many or an open quotation mark is an error, whereas a missing closing bracket
    /// is tolerated, as the rows above show.
    /// </summary>
    [Theory]
    [InlineData("[1,2] ]", "JSON Parse: Too many closing brackets")]
    [InlineData("""{"a":"b}""", "JSON Parse: Quotation marks seems to be messed up.")]
    public void Refuses_texts_that_cannot_be_read_to_the_end(string text, string message) =>
        Assert.Equal(message, Assert.Throws<FormatException>(() => JSONObject.Parse(text)).Message);

    [Theory]
    [InlineData("")]
    [InlineData("42")]
    [InlineData("<html>Bad gateway</html>")]
    public void A_text_without_container_is_no_document(string text) => Assert.True(JSONObject.Parse(text) == null);

    /// <summary>
    /// A leaf is written without quotes only if reading it as a number or boolean and writing it
    /// again gives the same text. So 0123, which would come back as 123, keeps its quotes, and so
    /// does 1234567890.123456, with 16 digits where 15 are kept.
    /// </summary>
    [Theory]
    [InlineData("123 -5 0 -0 9223372036854775807 1.5 0.1 123456789012.345 1E+20 1E-05 true false", true)]
    [InlineData("0123 +5 1.0 1e2 .5 00 - 1234567890.123456 9223372036854775808 1E+400 True null NaN Infinity x", false)]
    public void Leaves_are_bare_when_they_read_back_unchanged(string texts, bool bare)
    {
        foreach (var text in texts.Split(' '))
        {
            Assert.Equal(bare ? text : $"\"{text}\"", new JSONData(text).ToString());
        }

        Assert.Equal("\"\"", new JSONData("").ToString());
    }

    [Fact]
    public void Typed_views_read_what_they_can()
    {
        var row = JSONObject.Parse("""{"i":" 12 ","big":5000000000,"f":"1.5","group":"1,234.5","t":"abc","no":"FALSE","nan":"NaN","o":{}}""")!;

        Assert.Equal((12, 5000000000, 1.5f, 1234.5), (row["i"].AsInt, row["big"].AsLong, row["f"].AsFloat, row["group"].AsDouble));
        // What does not fit gives zero instead of an exception: 5000000000 is too large for an
        // int, "1.5" is no whole number, and containers and NaN count as 0 too.
        Assert.Equal((0, 0, 0, 0f), (row["big"].AsInt, row["f"].AsInt, row["o"].AsInt, row["nan"].AsFloat));
        // Any text but "false", in whatever case, reads as true here, while a container reads as
        // false.
        Assert.Equal((true, false, false), (row["t"].AsBool, row["no"].AsBool, row["o"].AsBool));

        // A float is written in its own short form, 0.1, and not with the digits that widening it
        // to double would show.
        row["f"].AsFloat = 0.1f;
        row["big"].AsDouble = 1.0 / 3;
        Assert.Equal(("0.1", "0.333333333333333"), (row["f"].ToString(), row["big"].ToString()));

        var given = new JSONClass { ["i"] = -5, ["l"] = 5000000000, ["f"] = 0.1f, ["d"] = 1.0 / 3, ["b"] = true };
        Assert.Equal("""{"i":-5, "l":5000000000, "f":0.1, "d":0.333333333333333, "b":true}""", given.ToString());
    }

    [Fact]
    public void A_missing_member_equals_null_until_it_is_used()
    {
        var root = JSONObject.Parse("""{"list":[1,2,3],"none":null}""")!;
        // Asking for a missing member gives a placeholder that is not yet in the document. Reading
        // its Value or comparing it leaves the count at 2; a member given as null does exist and
        // so differs from null.
        var missing = root["x"];
        Assert.Equal("", missing.Value);
        Assert.Null((string?)missing);
        Assert.True(missing == null);
        Assert.True(root["none"] != null && root["none"].IsNull);
        Assert.Equal(2, root.Count);

        // Typed reads do change the document: this one adds "x" with 0, and the next appends false
        // to the list, at index 3 although 7 was asked for.
        Assert.Equal(0, missing!.AsInt);
        Assert.False(root["list"][7].AsBool);
        // The kind of index decides what is created on the way: a name makes an object, a number
        // makes an array.
        root["a"]["b"].AsInt = 5;
        root["c"][0] = "first";
        Assert.Equal("""{"list":[ 1, 2, 3, false ], "none":"null", "x":0, "a":{"b":5}, "c":[ "first" ]}""", root.ToString());

        // Below a leaf nothing can be created, so the read gives 0 and "x" stays as it is.
        Assert.Equal(0, root["x"]["below a leaf"][3].AsInt);
        Assert.Equal("0", root["x"].ToString());
    }

    [Fact]
    public void Members_keep_their_place()
    {
        var root = new JSONClass { ["a"] = "1", ["b"] = "2", ["c\""] = "3" };
        // Setting by name or by number replaces the value in its place, and a number beyond the
        // end is ignored. Adding under an empty name creates a fresh GUID as the key.
        root["a"] = "x";
        root[1] = "y";
        root[9] = "ignored";
        var removed = root.Remove("b");
        root.Add("", "under a new key");

        Assert.Equal("y", removed!.Value);
        Assert.Equal(("a", "c\""), (root.Key(0), root.Key(1)));
        Assert.True(Guid.TryParse(root.Key(2), out _));
        root.Remove(root[2]);
        Assert.Equal("""{"a":"x", "c\"":3}""", root.ToString());
        Assert.Equal("{ \n>   \"a\" : \"x\", \n>   \"c\\\"\" : 3\n>}", root.ToString(">"));
    }

    [Fact]
    public void Damaged_texts_are_read_or_refused()
    {
        const string Source = """{"ret":{"id":12,"name":"a\u0041\n","list":[1,[2,{"x":-1.5E-07}],true]},"t":[{},[]]}""";
        const string Pieces = "{}[]:,\"\\\r\n u0aé\ud800";
        // The fixed seed makes each run try the same 10,000 texts, so a failure can be repeated.
        var random = new Random(1);
        for (var round = 0; round < 10_000; round++)
        {
            var text = Source.ToCharArray();
            // Counting down to and including zero gives one to eight replacements, so no round
            // skips the damage, though a character may be replaced by itself.
            for (var change = random.Next(8); change >= 0; change--)
            {
                text[random.Next(text.Length)] = Pieces[random.Next(Pieces.Length)];
            }

            // FormatException is the one accepted refusal; any other exception, from reading or
            // from writing the result, fails the test.
            try
            {
                JSONObject.Parse(new string(text))?.ToString();
            }
            catch (FormatException)
            {
            }
        }
    }

    [Fact]
    public void Very_deep_texts_do_not_end_the_program()
    {
        // Brackets that are never closed leave an empty container, as with the unfinished object
        // above.
        var deep = JSONObject.Parse(new string('[', 1_000_000))!;
        Assert.Equal(0, deep.Count);
        var outermost = JSONObject.Parse(new string('[', 1_000_000) + new string(']', 1_000_000))!;
        // Writing goes down one level for each bracket. This exception can be caught, whereas a
        // real stack overflow would end the whole process.
        Assert.Throws<InsufficientExecutionStackException>(() => outermost.ToString());
    }
}
