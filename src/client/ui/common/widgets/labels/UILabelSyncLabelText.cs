namespace Veylorn;

/// <summary>Makes the label beside it say what another one says.</summary>
public sealed class UILabelSyncLabelText : Component
{
    [Ui] Label _syncLabel;

    Label? _label;

    protected override void OnStart()
    {
        _label = Get<Label>();
        Copy();
    }

    protected override void OnFrame() => Copy();
    protected override void OnStep() => Copy();
    protected override void OnLate() => Copy();

    void Copy()
    {
        if (_label && _syncLabel)
            _label.Text = _syncLabel.Text;
    }
}
