namespace Veylorn;

/// <summary>An entry of a drum.</summary>
public sealed class DrumRollItem : Component
{
    [Ui] Label _label;

    Collider? _myCollider;
    int _index;

    /// <param name="parentObj">The drum, which hears of taps.</param>
    public void Initialize(int index, string txt, SceneObject parentObj)
    {
        _index = index;
        SetText(txt);
        Object.Name = $"Item_{index:D4}";
        if (Get<ButtonMessage>() is { } message)
            (message.Target, message.Method) = (parentObj, nameof(DrumRoll.OnClickSelect));
    }

    public void SetText(string txt) => _label.Text = txt;
    public string GetText() => _label.Text;
    public int GetIndex() => _index;

    protected override void OnStart() => _myCollider = Get<Collider>();

    /// <summary>Only the few that may be in sight take touches and draw their text.</summary>
    protected override void OnFrame()
    {
        var near = Object.Position.Y is > -1.5f and < 1;
        if (_myCollider && _myCollider.Enabled != near)
            _myCollider.Enabled = _label.Enabled = near;
    }
}
