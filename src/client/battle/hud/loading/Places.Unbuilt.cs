namespace Veylorn;

/// <summary>What the tips ask of maps and missions. A real member of the same name takes its place.</summary>
[Unbuilt("where the player stands on an event's map")]
static class TipPlaces
{
    extension(SeqMap)
    {
        public static bool isCoverEventArea => false;
        public static bool isMopupEventArea => false;
    }

    extension(SeqEventArea)
    {
        public static int GetCurrentPlaceID() => -1;
        public static int GetCurrentAreaID() => -1;
    }

    public static int IsMissionExist(this daMission missions, int questId) => -1;
}
