/*
 * Takes a new room name from the input field and passes the answer to the HeadquartersMainPanel
 * above; the back button counts as cancelling.
 */
namespace Veylorn;

/// <summary>Asks for the room's new name.</summary>
public sealed class RoomRenameDialog : FadingPanel, IWindow
{
    [Ui] InputField _input;

    HeadquartersMainPanel Parent => Object.GetAbove<HeadquartersMainPanel>()!;

    public void SetRoomName(string name) => _input.Value = name;

    protected override void OnFrame()
    {
        if (SequenceManager.PollBackButton(this))
            OnTapCancel();
    }

    void OnTapOK()
    {
        // Once the panel is leaving, taps are dropped, so the parent gets no second answer.
        if (IsLeaving)
            return;
        Sfx.Play("SE_FIX");
        // An empty name is not submitted: it ends as a cancel.
        if (_input.Value.Length == 0)
            Parent.OnTouchRoomRenameCancel();
        else
            Parent.OnTouchRoomRenameSubmit(_input.Value);
    }

    void OnTapCancel()
    {
        if (IsLeaving)
            return;
        Sfx.Play("SE_CANCEL");
        Parent.OnTouchRoomRenameCancel();
    }

    void inputCancel() => SetRoomName(InteriorManager.Instance!.GetRoomName());
}
