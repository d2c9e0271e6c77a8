/*
 * Pins down how JSON is read, written and turned into records. Two ways of filling a record are
 * compared: the mapper behind Json.ToObject and the row reader behind Json.ReadRow, which differ
 * on null, on wrong types and on numbers that are too large. Fills_a_field gives both the same
 * member and uses Changes to name what differs from an untouched Record. The remaining tests cover
 * nested records, tables and lists with damaged elements.
 */
namespace Veylorn.Tests;

public class JsonTests
{
    /// <summary>
    /// The gap below 3 leaves numbers without a name, such as 8, which both readers keep as they
    /// are.
    /// </summary>
    enum Kind { None, Sword = 3 }

    class Base
    {
        public int inherited;
    }

    /// <summary>
    /// The numbers, the text, the flag, the kind and ids start away from their defaults, so a field
    /// that was set to zero or null can be told from one that was left alone.
    /// </summary>
    class Record : Base
    {
        public int id = -1;
        public long big = -1;
        public float rate = -1;
        public double wide = -1;
        public string name = "old";
        public bool open = true;
        public Kind kind = Kind.Sword;
        public int[]? ids = [7];
        public float[]? rates;
        public string[]? names;
        public Record? child;
        public Record[]? children;
        /// <summary>
        /// The question mark on the element matters: here a null keeps its place as null, whereas
        /// in children the mapper drops it and the row reader puts a fresh record there.
        /// </summary>
        public Record?[]? seats;
        /// <summary>
        /// Private and under another name in JSON: the row reader fills it, the mapper passes it
        /// over and the writer leaves it out.
        /// </summary>
        [JsonKey("other_name")] int _hidden = -1;
        /// <summary>
        /// Changes looks only at public members, so this is how it gets to see the private field.
        /// </summary>
        public int Hidden => _hidden;
        public int Doubled { get; set; } = -1;
    }

    static Dictionary<string, object?> Parse(string text) => Assert.IsType<Dictionary<string, object?>>(Json.Deserialize(text));

    /// <summary>
    /// Whole numbers become int, or long where int is too small, and 0 beyond that. A number with a
    /// dot becomes a float and may have an exponent; without the dot, 1e3 gives 0. Text that is cut
    /// off, or that goes on after the value, gives null as a whole.
    /// </summary>
    [Theory]
    [InlineData("2147483647", int.MaxValue)]
    [InlineData("-5", -5)]
    [InlineData("5000", 5000)]
    [InlineData("2147483648", 2147483648L)]
    [InlineData("2.5", 2.5f)]
    [InlineData("1.5e3", 1500f)]
    [InlineData("1e3", 0)]
    [InlineData("99999999999999999999", 0)]
    [InlineData("\"a\\n\\u5929\"", "a\n天")]
    [InlineData("\"\"", "")]
    [InlineData("true", true)]
    [InlineData("null", null)]
    [InlineData("{\"half\":", null)]
    [InlineData("1 2", null)]
    [InlineData("", null)]
    [InlineData("<html>", null)]
    public void Reads_every_kind_of_value(string text, object? expected) => Assert.Equal(expected, Json.Deserialize(text));

    [Fact]
    public void Members_keep_their_order_and_texts_survive_a_round_trip()
    {
        const string text = """{"z":[1,[],{}],"a":"\"\\天\n\u0001","m":{"long":9000000000,"half":0.5,"no":null,"yes":true}}""";
        // The byte order mark and the space in front must be skipped, and they do not come back in
        // the output.
        Assert.Equal(text, Json.Serialize(Json.Deserialize("\uFEFF " + text)));
    }

    [Fact]
    public void Writes_records_by_their_public_fields()
    {
        var text = Json.Serialize(new Record { rate = 1e10f, wide = double.NaN, child = null, ids = [1, 2] });
        // The record's own fields come before the inherited one, the enum is written as its
        // number, and NaN, which JSON cannot express, as 0.
        Assert.Equal("""{"id":-1,"big":-1,"rate":1.0E+10,"wide":0,"name":"old","open":true,"kind":3,"ids":[1,2],"rates":null,"names":null,"child":null,"children":null,"seats":null,"inherited":0}""", text);
        // The dot in 1.0E+10 is what lets the number be read back, since an exponent without a dot
        // gives 0.
        Assert.Equal(1e10f, ((Record)Json.ToObject(new Record(), Json.Deserialize(text))!).rate);
    }

    /// <summary>Member, the record filled by the mapper, and the same by the row reader, both as far as they differ from an untouched record.</summary>
    [Theory]
    [InlineData("\"id\":5", "id=5", "id=5")]
    [InlineData("\"ID\":5", "", "")]
    [InlineData("\"id\":null", "", "id=0")]
    [InlineData("\"id\":\"7\"", "id=7", "id=7")]
    [InlineData("\"id\":\"x\"", "id=0", "id=0")]
    [InlineData("\"id\":2.9", "id=2", "id=2")]
    [InlineData("\"id\":true", "", "id=1")]
    [InlineData("\"id\":4294967298", "fails", "id=2")]
    [InlineData("\"id\":[1]", "", "id=0")]
    [InlineData("\"big\":3", "big=3", "big=3")]
    [InlineData("\"rate\":3", "rate=3", "rate=3")]
    [InlineData("\"rate\":\"0.5\"", "rate=0.5", "rate=0.5")]
    [InlineData("\"wide\":0.5", "wide=0.5", "wide=0.5")]
    [InlineData("\"name\":12", "name=12", "name=12")]
    [InlineData("\"name\":1.5", "name=1.5", "name=1.5")]
    [InlineData("\"name\":null", "", "name=")]
    [InlineData("\"open\":0", "open=False", "open=False")]
    [InlineData("\"kind\":\"None\"", "kind=None", "kind=None")]
    [InlineData("\"kind\":\"8\"", "kind=8", "kind=8")]
    [InlineData("\"kind\":\"Bow\"", "kind=None", "kind=None")]
    [InlineData("\"kind\":8", "kind=8", "kind=8")]
    [InlineData("\"ids\":[1,2,3]", "ids=[1,2,3]", "ids=[1,2,3]")]
    [InlineData("\"ids\":[null]", "", "ids=null")]
    [InlineData("\"ids\":4", "ids=[4]", "ids=null")]
    [InlineData("\"ids\":[1,\"2\"]", "fails", "ids=[1,2]")]
    [InlineData("\"rates\":[1,0.5]", "rates=[1,0.5]", "rates=[1,0.5]")]
    [InlineData("\"names\":[\"a\",\"b\"]", "names=[\"a\",\"b\"]", "names=[\"a\",\"b\"]")]
    [InlineData("\"inherited\":9", "inherited=9", "inherited=9")]
    [InlineData("\"other_name\":9", "", "Hidden=9")]
    [InlineData("\"Doubled\":9", "", "Doubled=9")]
    public void Fills_a_field(string member, string mapped, string read)
    {
        var value = Parse("{" + member + "}");
        var record = new Record();
        // The row reader takes over what it can: null resets the field, and 4294967298, which is 2
        // to the power of 32 plus 2, keeps its lower 32 bits and becomes 2.
        Json.ReadRow(record, value);
        Assert.Equal(read, Changes(record));

        record = new Record();
        if (mapped == "fails")
            Assert.Throws<InvalidDataException>(() => Json.ToObject(record, value));
        else
            Assert.Same(record, Json.ToObject(record, value));
        // Where the mapper throws, the record must be as it was before. A null leaves the old
        // value, unlike in the row reader.
        Assert.Equal(mapped == "fails" ? "" : mapped, Changes(record));
    }

    static string Changes(Record record)
    {
        var untouched = new Record();
        var members = typeof(Record).GetFields().Select(f => (f.Name, Old: f.GetValue(untouched), New: f.GetValue(record)))
            .Concat(typeof(Record).GetProperties().Select(p => (p.Name, Old: p.GetValue(untouched), New: p.GetValue(record))));
        // Values are compared by their text, and only members that differ are named: fields first,
        // then properties.
        return string.Join(' ', members.Where(m => Text(m.Old) != Text(m.New)).Select(m => $"{m.Name}={Text(m.New)}"));

        // Arrays are written as JSON because their own ToString names only the type, which would
        // hide a change of content. What converts to an empty text falls back to ToString.
        static string Text(object? value) => value is null or Array ? Json.Serialize(value) : Json.ToConvertString(value) is { Length: > 0 } text ? text : $"{value}";
    }

    [Fact]
    public void Nested_records_are_made_afresh_and_places_count_in_rows()
    {
        var value = Parse("""{"child":{"id":1,"child":{"id":2}},"children":[null,{"id":3},null],"seats":[null,{"id":3}]}""");
        // The child that is there beforehand is called "lost"; the check for "old" below proves
        // that a new record replaces it instead of being filled into it.
        var mapped = (Record)Json.ToObject(new Record { child = new() { name = "lost" } }, value)!;
        var read = new Record();
        Json.ReadRow(read, value);
        foreach (var record in new[] { mapped, read })
        {
            Assert.Equal(("old", 2), (record.child!.name, record.child.child!.id));
            Assert.Equal([null, 3], record.seats!.Select(c => c?.id));
        }
        Assert.Equal([3], mapped.children!.Select(c => c.id));
        Assert.Equal([-1, 3, -1], read.children!.Select(c => c.id));
    }

    [Fact]
    public void A_table_has_a_row_for_each_element()
    {
        var table = Parse("""{"list":[{"id":1},5,{"id":3}],"none":null}""");
        // The 5 is no record but still gets an untouched row with id -1, so that the third element
        // stays the third row.
        Assert.Equal([1, -1, 3], Json.ReadRows<Record>(table, "list")!.Select(row => row.id));
        Assert.Null(Json.ReadRows<Record>(table, "none"));
        Assert.Null(Json.ReadRows<Record>(table, "missing"));
        Assert.Null(Json.ReadRows<Record>(null, "list"));
    }

    [Fact]
    public void Lists_keep_what_can_be_read()
    {
        // Elements are not converted here: a text or a fraction in a list of int becomes 0 in its
        // place. ToConvertArrayInt32 below does turn "2" into 2.
        Assert.Equal([1, 0, 0], Json.ToObjectArray2<int>(Json.Deserialize("""[1,"2",3.5]"""))!);
        Assert.Equal([2, "a", 3.5f], Json.ToObjectArray2<object>(Json.Deserialize("""[2,"a",3.5]"""))!);
        // The damaged second element becomes null, shown as 0, while the empty third one is a
        // record with its initial id of -1.
        Assert.Equal([1, 0, -1], Json.ToObjectArray<Record[]>(Json.Deserialize("""[{"id":1},{"id":[5],"name":"x","kind":true},{}]"""))!.Select(r => r?.id ?? 0));
        var damaged = Json.Deserialize("""[null,{"id":1},{"id":[5],"kind":true},7]""");
        Assert.Equal([null, 1, null, null], Json.ToObjectArray2<Record>(damaged)!.Select(r => r?.id));
        // ToRecords leaves out what cannot be read, whereas ToObjectArray2 above keeps a null in
        // its place.
        Assert.Equal([1], Json.ToRecords<Record>(damaged).Select(r => r.id));
        Assert.Null(Json.ToObjectArray2<int>(Json.Deserialize("[null]")));
        Assert.Equal([1, 2, 0], Json.ToConvertArrayInt32(Json.Deserialize("""[1,"2",null]"""))!);
        Assert.Equal(Kind.Sword, Json.ToConvertEnum<Kind>("3"));
        Assert.Equal("True", Json.ToConvertString(true));
    }
}
