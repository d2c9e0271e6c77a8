/*
 * Reads the furniture's XML once, when constructed, and turns it into the template texts of the
 * models. Templates takes rooms and goods straight from the files and the pieces through
 * TemplatesOf. Each model passes through Translate, which replaces the short elements of the files
 * with nodes, classes and their values, and then through Write, which fills in the colours.
 * Children resolves the shared parts on the way, so Translate never meets an "insert" below the
 * element it is given.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Veylorn.Server;

/// <summary>The files of "play/furniture": every piece with its row, its offer and its model, and the rooms. Its README says how they are written.</summary>
public sealed partial class FurnitureCatalogue
{
    /// <summary>All rooms have one size, since every design must fit each of them.</summary>
    public const int Columns = 10, Rows = 8;

    /// <summary>
    /// The places of the walls follow from this: half of 10 * 1.5 is 7.5, and half of 8 * 1.5 is 6.
    /// They are written out below and have to change along with it or with the room's size.
    /// </summary>
    const float Cell = 1.5f;

    static readonly (string Side, int Cells, string Place, int Turn)[] Walls =
        [("L", Rows, "7.5 0 0", -90), ("R", Rows, "-7.5 0 0", 90), ("C", Columns, "0 0 -6", 0)];

    readonly XElement[] _all;

    public FurnitureCatalogue(string folder)
    {
        // A missing folder gives an empty catalogue. The ordinal order makes the sequence of
        // pieces independent of the file system and the culture.
        _all = !Directory.Exists(folder) ? [] : [.. Directory.GetFiles(folder, "*.xml").Order(StringComparer.Ordinal).SelectMany(static file => XElement.Load(file).Elements())];
        // A variation is numbered by its place in its group, from 1, so one inserted before others
        // renumbers them. Two pieces with the same Id make this throw.
        Pieces = Named("group").SelectMany(static group => group.Elements("variation").Select(static (xml, i) => new FurnitureRow(xml, i + 1))).ToDictionary(static row => row.Id);
    }

    public IReadOnlyDictionary<int, FurnitureRow> Pieces { get; }

    /// <summary>The models as templates, by the names of their bundles.</summary>
    public IEnumerable<(string Name, string Text)> Templates() =>
        Named("room").Concat(Named("goods")).Select(xml => ((string)xml.Attribute("bundle")!, Write(Translate(xml), ((string?)xml.Attribute("colors") ?? "").Split(' '))))
            .Concat(Pieces.Values.SelectMany(TemplatesOf));

    IEnumerable<XElement> Named(string name) => _all.Where(xml => xml.Name == name);

    /// <summary>
    /// Gives one template for a piece, but three for a wall design, with the marks in braces filled
    /// in by the wall's length. A side wall of 8 cells is 12 long and has the middle of its first
    /// cell at (1 - 8) * 1.5 / 2 = -5.25; the centre wall of 10 is 15 long and starts at -6.75.
    /// </summary>
    IEnumerable<(string, string)> TemplatesOf(FurnitureRow row)
    {
        var (name, model) = ($"interior_{row.Group:D4}_{row.Variation:D2}", Translate(row.Model));
        if (row.Kind != FurnitureKind.WallDesign)
            return [(name, Write(model, row.Colors))];

        // A wall is modelled once, around the origin; its grid stays on the top node, where the room looks for it.
        return Walls.Select(wall => ($"{name}_{wall.Side}", Write(
            new("node", model.Attributes(), model.Elements("set"), new XElement("node", Say("pos", wall.Place), Say("rot", $"0 {wall.Turn} 0"), model.Elements("node"))), row.Colors)
            .Replace("{cells}", $"{wall.Cells}").Replace("{length}", Number(wall.Cells * Cell)).Replace("{first}", Number((1 - wall.Cells) * Cell / 2))));
    }

    XElement Translate(XElement xml)
    {
        // The attributes left out are instructions to this class, not values of the node. Text
        // inside an element is not copied; only solids and scripts have theirs read, and hits
        // their numbers.
        var made = new XElement(xml.Name.LocalName is "model" or "room" or "goods" or "solid" ? "node" : xml.Name,
            xml.Attributes().Where(static said => said.Name.LocalName is not ("look" or "bundle" or "colors")));
        if (xml.Name == "solid")
            AddClass(made, "FurnitureShape", Say("Look", (string?)xml.Attribute("look")), Say("Shapes", TextOf(xml)));
        foreach (var child in Children(xml))
            switch (child.Name.LocalName)
            {
                // "2 1 3" becomes a box of that size with its centre at "0 0.5 0", so that it
                // stands on its base; further numbers become the position of its node.
                case "hit":
                    made.Add(Collider(child.Value.Split(' ')));
                    break;
                // Without a "kind" the script reacts as "Tap". Only one with "saved" gets an id
                // and the mark that its parameter is kept; for "stops" the mere presence counts,
                // whatever its value.
                case "script":
                    var saved = (string?)child.Attribute("saved");
                    AddClass(made, $"Interior{(string?)child.Attribute("kind") ?? "Tap"}Gimmick", Say("_script", TextOf(child)), Say("_guid", saved),
                        Say("_savedParam", saved is null ? null : "1"), Say("_receiveSignal", (string?)child.Attribute("hears")),
                        Say("_intervalTime", (string?)child.Attribute("every")), Say("_gimmickNoPlayAutoStop", child.Attribute("stops") is null ? null : "0"));
                    break;
                case "grid":
                    AddClass(made, "HeadquartersBaseData", Say("_roomSize.Item1", $"{Columns}"), Say("_roomSize.Item2", $"{Rows}"),
                        Cells("_floorProhibitedZone", child, "floor", Columns * Rows), Cells("_floorHeight", child, "heights", Columns * Rows),
                        Cells("_floorDeskZone", child, "desk", Columns * Rows), Cells("_wallLeftProhibitedZone", child, "left", Rows),
                        Cells("_wallCenterProhibitedZone", child, "centre", Columns), Cells("_wallRightProhibitedZone", child, "right", Rows));
                    break;
                default:
                    made.Add(Translate(child));
                    break;
            }
        return made;
    }

    /// <summary>
    /// Puts the children of the named shared element in place of each "insert", also within shared
    /// elements. An unknown name throws, and a shared element must not lead back to itself, or this
    /// would not end.
    /// </summary>
    IEnumerable<XElement> Children(XElement xml) => xml.Elements().SelectMany(child =>
        child.Name == "insert" ? Children(Named("shared").First(shared => (string?)shared.Attribute("name") == child.Value)) : [child]);

    /// <param name="box">Width, height and depth, and the middle of its base unless that is the origin.</param>
    static XElement Collider(string[] box) => new("node", Say("class", "BoxCollider"), Say("pos", box.Length > 3 ? string.Join(' ', box[3..]) : null),
        new XElement("set", Say("Size", string.Join(' ', box[..3])), Say("Center", $"0 {Number(float.Parse(box[1], CultureInfo.InvariantCulture) / 2)} 0")));

    /// <summary>From the numbers of some cells, each with "=value" unless that is 1, to a value for every cell.</summary>
    static XAttribute? Cells(string field, XElement grid, string name, int count)
    {
        // For 10 cells, "3 7=2" becomes "0 0 0 1 0 0 0 2 0 0". Cells count from 0; one named twice
        // throws, and one beyond the count is ignored. Without the attribute the field is left out
        // altogether, not filled with zeros.
        var given = ((string?)grid.Attribute(name))?.Split(' ').Select(static cell => cell.Split('=')).ToDictionary(static cell => cell[0], static cell => cell.ElementAtOrDefault(1) ?? "1");
        return given is null ? null : Say(field, string.Join(' ', Enumerable.Range(0, count).Select(cell => given.GetValueOrDefault($"{cell}", "0"))));
    }

    static void AddClass(XElement node, string name, params XAttribute?[] values)
    {
        // The name and its set are both appended, even if the set is empty, so classes and sets
        // grow in the same order.
        node.SetAttributeValue("class", $"{(string?)node.Attribute("class")} {name}".Trim());
        node.Add(new XElement("set", values));
    }

    /// <summary>
    /// "$0" stands for the first colour. A mark beyond the colours given throws, so each variation
    /// needs as many as its model uses.
    /// </summary>
    static string Write(XElement template, string[] colors) =>
        ColorMarks().Replace(template.ToString(SaveOptions.DisableFormatting), mark => colors[mark.Value[1] - '0']);

    /// <summary>
    /// XElement skips null content, so a value that was not given leaves no attribute behind.
    /// </summary>
    static XAttribute? Say(string name, string? value) => value is null ? null : new(name, value);
    /// <summary>
    /// A culture with decimal commas would otherwise change the numbers in the templates.
    /// </summary>
    static string Number(float value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Takes only the element's own text, not that of its children, and joins its words with single
    /// spaces, so line breaks and indentation in the files do not matter.
    /// </summary>
    static string TextOf(XElement xml) =>
        string.Join(' ', xml.Nodes().OfType<XText>().SelectMany(static text => text.Value.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)));

    [GeneratedRegex(@"\$\d")]
    private static partial Regex ColorMarks();
}
