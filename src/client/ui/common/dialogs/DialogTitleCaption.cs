namespace Veylorn;

/// <summary>The words on a picture title.</summary>
public sealed class DialogTitleCaption : Component
{
    [Ui] Label[] _title;

    public void SetText(string str)
    {
        foreach (var label in _title)
            label.Text = str;
    }
}
