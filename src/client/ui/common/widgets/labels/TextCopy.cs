namespace Veylorn;

/// <summary>Makes one label say what another one says.</summary>
public sealed class TextCopy : Component
{
    [Ui] Label _labelFrom, _labelTo;

    protected override void OnFrame()
    {
        if (_labelFrom && _labelTo)
            _labelTo.Text = _labelFrom.Text;
    }
}
