/*
 * Holds a versioned layout: a version number and a body with the room's number, name, residents
 * and entries. The accessors pass through to the body and put up with its absence: reads then give
 * a default or null, and writes do nothing. Floor, wall design and rug are ordinary entries in the
 * same array as the furniture, found by their place. Clone makes a separate copy, and ToJson
 * writes the text.
 */
using static Veylorn.InteriorDefine;

namespace Veylorn;

/// <summary>How one room is furnished, named and peopled. The server keeps it as the text of <see cref="ToJson"/>.</summary>
public sealed class InteriorUserData
{
    /// <summary>The three single walls only name the parts of a wall design; no entry has them.</summary>
    public enum InteriorPlace : byte { OnFloor, OnLeftWall, OnRightWall, OnCenterWall, Floor, Wall, LeftWall, RightWall, CenterWall, Rug }

    /// <summary>
    /// The order carries meaning: RotEnumToDegRot reckons the angle from the number, and layouts
    /// are saved with it. The four straight turns come first, then the same four with 45 degrees
    /// added.
    /// </summary>
    public enum InteriorRotation : byte { Rot0, Rot90, Rot180, Rot270, Rot45, Rot135, Rot225, Rot315, Max }

    public const int LastVer = 1;

    public int v = LastVer;
    public InteriorUserDataBodyV1? b1 = new();

    public bool IsValidData() => b1 is not null;
    public InteriorUserDataInterior[]? GetInteriorDataList() => b1?.array;
    /// <summary>
    /// Without a body the assignment is skipped and the entries are not even enumerated.
    /// </summary>
    public void SetInteriorDataList(IEnumerable<InteriorUserDataInterior> entries) => b1?.array = [.. entries];
    /// <summary>
    /// Builds a new array on each call, with the new entry last; null entries drop out on the way
    /// because Entries filters them.
    /// </summary>
    public void AddInteriorData(InteriorUserDataInterior entry) => SetInteriorDataList([.. Entries, entry]);

    public InteriorUserDataInterior? GetInteriorFloor() => First(InteriorPlace.Floor);
    public InteriorUserDataInterior? GetInteriorWall() => First(InteriorPlace.Wall);
    public InteriorUserDataInterior? GetInteriorRug() => First(InteriorPlace.Rug);

    public int GetRoomNo() => b1?.no ?? InteriorManager.MainRoom;
    public void SetRoomNo(int number) => b1?.no = number;
    public string GetRoomName() => b1?.RoomName ?? "";
    public void SetRoomName(string name) => b1?.RoomName = name;
    public int[]? GetRoomChara() => b1?.ch;
    /// <summary>
    /// An empty collection is stored as null, the same as no residents, and the ids are copied so
    /// that the caller's collection stays apart.
    /// </summary>
    public void SetRoomChara(IReadOnlyCollection<int>? ids) => b1?.ch = ids is { Count: > 0 } ? [.. ids] : null;

    internal IEnumerable<InteriorUserDataInterior> Entries => (b1?.array ?? []).OfType<InteriorUserDataInterior>();

    /// <summary>Plain walls and a plain floor.</summary>
    public void SetDefaultData()
    {
        // Adds to whatever is there without clearing it, so it belongs on a fresh layout;
        // otherwise GetInteriorWall and GetInteriorFloor would go on finding the earlier entries.
        AddInteriorData(new() { gid = HeadquartersInteriorLoader.PlainWall, id = 1, pl = InteriorPlace.Wall });
        AddInteriorData(new() { gid = HeadquartersInteriorLoader.PlainFloor, id = 1, pl = InteriorPlace.Floor });
        SetRoomNo(InteriorManager.Instance?.NowRoomNo ?? InteriorManager.MainRoom);
    }

    public int GetInteriorSetNum(SetType kind, int groupId, int variationId) => Count(Entries, kind, groupId, variationId);

    /// <summary>A wall design stands once for each wall, and counts once.</summary>
    internal static int Count(IEnumerable<InteriorUserDataInterior> entries, SetType kind, int groupId, int variationId) =>
        Math.Min(entries.Count(entry => entry.gid == groupId && entry.id == variationId), kind == SetType.WallDesign ? 1 : int.MaxValue);

    public InteriorUserData Clone() => new() { v = v, b1 = b1?.Clone() };

    /// <summary>
    /// A missing body is written as a new, empty one, so the text has a b1 member even then.
    /// </summary>
    public string ToJson() => LayoutText.Members(("v", $"{v}"), ("b1", (b1 ?? new()).ToJson()));

    /// <summary>
    /// The remainder by 4 gives the quarter turns, and values from Rot45 on add 45. Rot225 is
    /// number 6: 6 % 4 = 2, so 180 + 45 = 225. Numbers from Max up give 0.
    /// </summary>
    public static int RotEnumToDegRot(InteriorRotation turn) =>
        turn >= InteriorRotation.Max ? 0 : (int)turn % 4 * 90 + (turn >= InteriorRotation.Rot45 ? 45 : 0);

    InteriorUserDataInterior? First(InteriorPlace place) => Entries.FirstOrDefault(entry => entry.pl == place);
}
