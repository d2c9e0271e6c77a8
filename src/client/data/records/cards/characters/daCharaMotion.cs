namespace Veylorn;

/// <summary>The motion sets of the character models.</summary>
public sealed class daCharaMotion
{
    readonly MasterList<CharaMotionList> _charaMotion = new(row => row._motionID);

    public CharaMotionList[]? charaMotion => _charaMotion.Rows;

    public CharaMotionList? Get(int motionID) => _charaMotion.Find(motionID);

    /// <summary>Takes the table's list; one that holds anything but objects is refused whole.</summary>
    public void ToObject(object? data)
    {
        if (data is not List<object?> list)
            return;
        _charaMotion.Publish([.. list.Select(element =>
        {
            var row = new CharaMotionList();
            Json.ReadRow(row, element as Dictionary<string, object?> ?? throw new InvalidDataException("A motion set is no object."));
            return row;
        })]);
    }
}
