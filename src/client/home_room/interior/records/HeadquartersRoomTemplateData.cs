/*
 * Reads a room template from JSON into two plain data classes. CreateHomeData fills a
 * HeadquartersData, whose arrays list the objects for the floor, each wall and the outside. The
 * short field names match the keys of the text, while the properties give them readable names and
 * build vectors from the single numbers.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A room's fixed dressing as text. The keys are single letters, and their case counts.</summary>
public static class HeadquartersRoomTemplateData
{
    public sealed class HeadquartersData
    {
        public string n = "";
        /// <summary>
        /// Lower case l, r and c are the walls of the room, upper case L, R and C their outside
        /// counterparts, so a lookup that ignores case would mix them up.
        /// </summary>
        public HeadquartersTemplateData[]? d, l, r, c, o, L, R, C;

        public string name => n;
        public HeadquartersTemplateData[]? floor => d;
        public HeadquartersTemplateData[]? wallL => l;
        public HeadquartersTemplateData[]? wallR => r;
        public HeadquartersTemplateData[]? wallC => c;
        public HeadquartersTemplateData[]? outside => o;
        public HeadquartersTemplateData[]? outsideL => L;
        public HeadquartersTemplateData[]? outsideR => R;
        public HeadquartersTemplateData[]? outsideC => C;

        public static HeadquartersData? CreateHomeData(string json) => Json.ToObject(new HeadquartersData(), Json.Deserialize(json)) as HeadquartersData;
    }

    /// <summary>One placed object.</summary>
    public sealed class HeadquartersTemplateData
    {
        public string n = "";
        /// <summary>
        /// The starting values of d, X, Y and Z make an untouched object unrotated and of scale 1;
        /// with d at 0 the quaternion would be no rotation at all.
        /// </summary>
        public float x, y, z, a, b, c, d = 1, X = 1, Y = 1, Z = 1;

        public string name => n;
        public Vector3 Position => new(x, y, z);
        public Quaternion Rotation => new(a, b, c, d);
        public Vector3 Scale => new(X, Y, Z);
    }
}
