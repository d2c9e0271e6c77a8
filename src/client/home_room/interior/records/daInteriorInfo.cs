/*
 * Holds the master data of furniture: pieces, their groups and the poses of figures.
 * FromJSONDictionary fills them, sorting the pieces by group and variation so that GetInterior can
 * search by halves. Poses are split into those for one character and those for a motion set, which
 * GetFigureMotion tries in that order. Until data is loaded, and after clear, piece lookups give
 * null.
 */
namespace Veylorn;

/// <summary>All furniture of the headquarters.</summary>
public sealed partial class daInteriorInfo
{
    /// <summary>
    /// Replaced as a whole and not changed in place, so a reader on another thread sees either the
    /// old sorted array or the new one.
    /// </summary>
    volatile HeadquartersInteriorInfo[]? _interior;
    readonly MasterList<HeadquartersInteriorGroup> _groups = new(group => group.id);
    HeadquartersInteriorFigureMotion[] _figureMotion_CID = [], _figureMotion_MotionID = [];

    /// <summary>By group, then by variation.</summary>
    public HeadquartersInteriorInfo[]? interior => _interior;
    public HeadquartersInteriorGroup[]? interior_group => _groups.Rows;

    /// <summary>
    /// Takes the array into a local first, so that a clear or reload during the search cannot swap
    /// it between finding the index and using it. A negative result means no such piece.
    /// </summary>
    public HeadquartersInteriorInfo? GetInterior(int groupID, int variation_id) =>
        _interior is { } pieces && pieces.AsSpan().BinarySearch(new PieceKey(groupID, variation_id)) is >= 0 and var at ? pieces[at] : null;

    /// <summary>
    /// Goes through the pieces one by one, since the array is not ordered by id.
    /// </summary>
    public HeadquartersInteriorInfo? GetInteriorUniqueID(int uid) => _interior?.FirstOrDefault(piece => piece.id == uid);
    public HeadquartersInteriorGroup? GetInteriorGroup(int groupID) => _groups.Find(groupID);

    /// <summary>The character's own pose, else that of all who move alike.</summary>
    public HeadquartersInteriorFigureMotion? GetFigureMotion(int figureType, int cid, int motionID) =>
        Array.Find(_figureMotion_CID, motion => cid > 0 && motion.id == cid) ?? Array.Find(_figureMotion_MotionID, motion => motionID > 0 && motion.id == motionID);

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        _groups.Publish(Json.ReadRows<HeadquartersInteriorGroup>(dic, "interior_group"));
        var motions = Json.ReadRows<HeadquartersInteriorFigureMotion>(dic, "interior_figure_motion") ?? [];
        _figureMotion_CID = Array.FindAll(motions, static motion => motion.IsTypeCID);
        _figureMotion_MotionID = Array.FindAll(motions, static motion => motion.IsTypeMotionID);
        // Without an interior table the pieces held so far stay, unlike the poses, which become
        // empty when theirs is missing. The sort order must match PieceKey.CompareTo.
        if (Json.ReadRows<HeadquartersInteriorInfo>(dic, "interior") is { } pieces)
            _interior = [.. pieces.OrderBy(piece => piece.group_id).ThenBy(piece => piece.variation_id)];
    }

    public void clear()
    {
        _interior = null;
        _groups.Clear();
        _figureMotion_CID = _figureMotion_MotionID = [];
    }

    readonly record struct PieceKey(int Group, int Variation) : IComparable<HeadquartersInteriorInfo>
    {
        /// <summary>
        /// Compares group first and variation only within the same group. Key (2, 1) comes before a
        /// piece at (2, 3), so the search goes on in the lower part.
        /// </summary>
        public int CompareTo(HeadquartersInteriorInfo? piece) => (Group, Variation).CompareTo((piece!.group_id, piece.variation_id));
    }
}
