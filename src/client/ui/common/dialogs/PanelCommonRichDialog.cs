namespace Veylorn;

/// <summary>A larger window with a title, a text and OK. Each object is shown once.</summary>
public class PanelCommonRichDialog : NoticePanel
{
    const int SmallestHeight = 412, LargestHeight = 612, RoomAroundText = 220;

    [Ui] Widget _baseWidget;
    [Ui] Label _labelTitle, _labelText;

    public void CreateDialog(Action<bool>? okButtonCallback, string title, string message)
    {
        Open(okButtonCallback);
        _labelTitle.Text = title;
        _labelText.Text = message;
        _baseWidget.Height = Math.Clamp(_labelText.Height + RoomAroundText, SmallestHeight, LargestHeight);
        Sfx.Play("SE_QUEST_NEXT_02");
    }
}
