/*
 * Checks, stores and resets the furnishing of one room at a time. Save and Reset both get the room
 * from RoomOf and end in Keep, which writes Player.layouts and puts the same record into the
 * answer. Save weighs the request against the layout stored before, the other rooms from LayoutsOf
 * and the number that Owned gives. Keep must stay last, after the checks, because it replaces the
 * room's layout as a whole.
 */
using System.Text;
using static Veylorn.Server.FurnitureCatalogue;
using static Veylorn.Server.RoomLayout;

namespace Veylorn.Server;

// Layouts. Whether pieces fit together is the client's business, which checks it at each visit; that they are the player's is the server's.
public sealed partial class Interior
{
    /// <summary>
    /// PlainWall and PlainFloor are group ids; with variation 1 they make the pieces 400101 and
    /// 500101.
    /// </summary>
    const int MainRoom = 1, LongestText = 64 * 1024, MostEntries = 512, MostResidents = 5, Turns = 8, PlainWall = 4001, PlainFloor = 5001;

    static void Save(Call call)
    {
        var room = RoomOf(call);
        // A missing text has no length, and a comparison with null is false, so it is refused here
        // as well.
        call.Require(call.Text("data")?.Length <= LongestText, Result.WrongFormat);
        var layout = call.Json<RoomLayout>("data");
        call.Require(layout is { v: 1, b1.array: { Length: <= MostEntries } entries } && layout.b1.no == room && !entries.Contains(null), Result.WrongFormat);
        var (body, rooms) = (layout.b1, LayoutsOf(call));
        // Counts different pieces, not entries: one wall design standing three times is 1, while
        // two designs are 2 and refused.
        call.Require(KindsAt(body, Place.Wall) == 1 && KindsAt(body, Place.Floor) == 1 && KindsAt(body, Place.Rug) <= 1, Result.WrongFormat);
        call.Require(body.rn is null || Room.IsFitName(Encoding.UTF8.GetString([.. body.rn.Select(static value => (byte)value)])), Result.RoomNameInvalid);

        // Who already lives in the room and what stands there may stay, even if an update has dropped them: else the room could never be saved again.
        var before = rooms.Remove(room, out var saved) ? saved.data : new();
        bool MayLive(int cid) => cid <= 0 || before.b1.ch?.Contains(cid) == true || Has(call, call.Player.ownedCard, cid);
        // For the main room only a missing list passes; even an empty one is refused.
        call.Require(body.ch is null || room != MainRoom && body.ch.Length <= MostResidents && body.ch.All(MayLive), Result.WrongFormat);
        foreach (var entry in body.array)
        {
            // This room has been taken out of rooms, so the sum covers the others alone. With 3
            // owned and 2 placed elsewhere, 1 passes here, but 2 only if 2 already stood here.
            var (count, row) = (layout.CountOf(entry.Piece()), call.World.Furniture.Pieces.GetValueOrDefault(entry.Piece()));
            call.Require(count <= before.CountOf(entry.Piece()) || row is not null && count + rooms.Values.Sum(other => other.data.CountOf(row.Id)) <= Owned(call.Player, row),
                Result.InteriorNotExist);
            // Different pairs can make the same id: group 1 with variation 201 and group 3 with
            // variation 1 both give 301. Comparing the group admits only the catalogue's own pair.
            call.Require(row is null || row.Group == entry.gid && IsInRoom(entry, row), Result.WrongFormat);
            call.Require(row is null || entry.cid == 0 || Has(call, call.Player.goods.GetValueOrDefault(row.Goods ?? "") ?? [], entry.cid), Result.InteriorNotExist);
        }
        Keep(call, room, layout);
    }

    /// <summary>Everything goes into storage. The name and the residents stay.</summary>
    static void Reset(Call call)
    {
        var room = RoomOf(call);
        var before = LayoutsOf(call).GetValueOrDefault(room)?.data.b1;
        Entry[] plain = [new() { gid = PlainWall, id = 1, pl = Place.Wall }, new() { gid = PlainFloor, id = 1, pl = Place.Floor }];
        Keep(call, room, new() { b1 = new() { no = room, rn = before?.rn, ch = before?.ch, array = plain } });
    }

    static int RoomOf(Call call) => call.Int("rid") is var room && (room == MainRoom || Room.IsOpen(call, room)) ? room : throw new Refusal(Result.RoomUndefined);

    static void Keep(Call call, int room, RoomLayout layout) =>
        call.Answer.Add(NodeType.Layouts, Proc.Replace, Record(call, room, call.Player.layouts[room] = new() { data = layout, timestamp = call.Now }));

    /// <summary>
    /// Builds a new dictionary, so Save can remove a room from it without touching the player's.
    /// The first layout stands in for the main room, with timestamp 0, until one is stored.
    /// </summary>
    static SortedDictionary<int, SavedLayout> LayoutsOf(Call call)
    {
        var rooms = new SortedDictionary<int, SavedLayout>(call.Player.layouts);
        if (call.World.FirstLayout is { } first)
            rooms.TryAdd(MainRoom, new() { data = first });
        return rooms;
    }

    static object Record(Call call, int room, SavedLayout saved) => new { uid = call.Uid, room_id = room, saved.data, saved.timestamp };

    static int KindsAt(Body body, Place place) => body.array.Where(entry => entry.pl == place).DistinctBy(static entry => entry.Piece()).Count();

    /// <summary>A buddy comes with its partner.</summary>
    static bool Has(Call call, IEnumerable<int> characters, int cid) =>
        characters.Any(own => own == cid || call.World.Characters.GetValueOrDefault(own)?.buddyId == cid);

    /// <summary>
    /// A wall piece must end within its wall: at width 2 the last x on the centre wall is Columns -
    /// 2. A place that is no wall gives 0 minus the width, which x can't meet.
    /// </summary>
    static bool IsInRoom(Entry entry, FurnitureRow row) => entry is { x: >= 0, y: >= 0 and < Rows, rot: >= 0 and < Turns } && row.Kind switch
    {
        FurnitureKind.Floor or FurnitureKind.Table => entry is { pl: Place.OnFloor, x: < Columns },
        FurnitureKind.Wall or FurnitureKind.ThickWall =>
            entry.x <= (entry.pl switch { Place.OnCenterWall => Columns, Place.OnLeftWall or Place.OnRightWall => Rows, _ => 0 }) - row.Width,
        FurnitureKind.WallDesign => entry.pl == Place.Wall,
        FurnitureKind.FloorDesign => entry.pl == Place.Floor,
        _ => entry.pl == Place.Rug,
    };
}
