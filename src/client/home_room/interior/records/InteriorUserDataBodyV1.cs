namespace Veylorn;

/// <summary>What a layout of the first version holds.</summary>
public sealed class InteriorUserDataBodyV1
{
    public int no = InteriorManager.MainRoom;

    /// <summary>In the order in which they are built: what carries a piece comes before it.</summary>
    public InteriorUserDataInterior[]? array;

    /// <summary>The room's name in UTF-8, and a custom room's residents.</summary>
    public int[]? rn, ch;

    string _roomName = "";

    public string RoomName
    {
        get => _roomName.Length > 0 ? _roomName : _roomName = LayoutText.Decode(rn);
        set => _roomName = value;
    }

    internal InteriorUserDataBodyV1 Clone() => new()
    {
        no = no,
        array = array?.OfType<InteriorUserDataInterior>().Select(static entry => entry.Clone()).ToArray(),
        rn = rn?.ToArray(),
        ch = ch?.ToArray(),
        _roomName = _roomName,
    };

    internal string ToJson() => LayoutText.Members(
        ("no", $"{no}"),
        ("rn", RoomName == InteriorManager.GetDefaultRoomName(no) ? null : LayoutText.List(LayoutText.Encode(RoomName))),
        ("ch", no == InteriorManager.MainRoom ? null : LayoutText.List(ch)),
        ("array", LayoutText.List(array?.Select(static entry => entry.ToJson()))));
}
