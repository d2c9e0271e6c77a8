namespace Veylorn.Server;

/// <summary>How one room is furnished, as the client writes and reads it. Whatever else a request holds is not kept.</summary>
public sealed class RoomLayout
{
    public enum Place { OnFloor, OnLeftWall, OnRightWall, OnCenterWall, Floor, Wall, Rug = 9 }

    public int v = 1;
    public Body b1 = new();

    /// <summary>A wall design stands once for each wall, and counts once.</summary>
    public int CountOf(int pieceId) => b1.array.Where(entry => entry.Piece() == pieceId).ToList() is [{ pl: Place.Wall }, ..] ? 1 : b1.array.Count(entry => entry.Piece() == pieceId);

    public sealed class Body
    {
        public int no = 1;

        /// <summary>The name in UTF-8, and the residents.</summary>
        public int[]? rn, ch;

        public Entry[] array = [];
    }

    public sealed class Entry
    {
        public int gid, id, rot, x, y, cid;
        public Place pl;
        public long attr;
        public Script[]? gmk;

        public int Piece() => FurnitureRow.IdOf(gid, id);
    }

    public sealed class Script
    {
        public string guid = "";
        public int c, v0, v1, sv0, sv1;
        public int[]? s0, ss0;
    }
}
