using System.Xml.Linq;

namespace Veylorn.Server;

/// <summary>One variation of a group in the catalogue. What it doesn't say itself, its group says.</summary>
public sealed class FurnitureRow(XElement variation, int number)
{
    XElement GroupXml => variation.Parent!;

    public int Group => (int)GroupXml.Attribute("id")!;
    public int Variation => number;
    public int Id => IdOf(Group, Variation);
    public string GroupName => (string)GroupXml.Attribute("name")!;
    public string Name => (string)variation.Attribute("name")!;
    public string Text => (string?)Said("text") ?? "";
    public FurnitureKind Kind => Enum.Parse<FurnitureKind>((string)Said("kind")!);

    /// <summary>In cells.</summary>
    public int Width => (int?)Said("width") ?? 1;
    public int Depth => (int?)Said("depth") ?? 1;

    /// <summary>The height at which other pieces stand on it; 0 when none can.</summary>
    public float Carries => (float?)Said("carries") ?? 0;

    public int Price => (int)Said("price")!;
    public int Growth => Math.Max(1, Price / 10);
    public int Rarity => (int?)Said("rarity") ?? 1;

    /// <summary>The most that one may own, and how many everybody has from the start.</summary>
    public int Limit => (int?)Said("limit") ?? 4;
    public int Given => (int?)Said("given") ?? 0;

    /// <summary>Sold only every other week, or as a novelty each four weeks.</summary>
    public bool IsTimed => (string?)Said("sale") == "week";
    public bool IsNovelty => (string?)Said("sale") == "new";

    public string Condition => (string?)Said("condition") ?? "none";
    public int Goal => (int?)Said("goal") ?? 0;

    /// <summary>How often it must be done, where the goal is a thing and no number.</summary>
    public int Times => (int?)Said("times") ?? 0;

    /// <summary>The kind of goods that it shows, if any.</summary>
    public string? Goods => (string?)Said("goods");

    public string[] Colors => ((string?)Said("colors") ?? "").Split(' ');
    public XElement Model => GroupXml.Element("model")!;

    public static int IdOf(int group, int variation) => group * 100 + variation;

    XAttribute? Said(string name) => variation.Attribute(name) ?? GroupXml.Attribute(name);
}

/// <summary>How a piece is set into the room; the numbers are the client's.</summary>
public enum FurnitureKind { Floor, Table, Wall, ThickWall, WallDesign, FloorDesign, Rug }
