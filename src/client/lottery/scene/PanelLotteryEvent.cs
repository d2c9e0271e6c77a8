/*
 * Plays a tavern's dialogue as a coroutine, showing the panel only while it runs. StartEvent runs
 * Say once per line, and Say communicates with the tap handler through _isTapped.
 */
namespace Veylorn;

/// <summary>What the fortune teller says on the first visit to a tavern.</summary>
public sealed class PanelLotteryEvent : Component
{
    [Ui] Label _dialogTxt;
    [Ui] SceneObject _nextIcon;

    bool _isTapped;

    public IEnumerator StartEvent(int barID)
    {
        var talks = new EventParser(Resources.LoadText("Data/Drama/LotteryEvent"));
        // A tavern without its own section uses section "0"; if that is missing too, the dialogue
        // ends without a line.
        var section = talks.IsQuestExist($"{barID}") ? $"{barID}" : "0";
        Object.Active = true;
        foreach (var line in talks.IsQuestExist(section) ? talks.GetQuestData(section)._eventList : [])
            yield return Say(new(line._dialog.Replace(DramaText.HeroMark, DramaText.HeroName())));
        Object.Active = false;
    }

    IEnumerator Say(DramaText text)
    {
        var guardEnd = Time.RealNow + EventPlayer.TapWaitTime;
        (_isTapped, _nextIcon.Active, _dialogTxt.Text) = (false, false, "");
        for (var next = 0d; !text.IsComplete && !_isTapped;)
        {
            if (Time.RealNow >= next)
                next = Time.RealNow + text.Step(EventPlayer.MsgWaitTimeFast, pauses: false);
            _dialogTxt.Text = text.Shown;
            yield return null;
        }
        (_nextIcon.Active, _dialogTxt.Text) = (true, text.Whole);
        yield return Wait.For(() => Time.RealNow >= guardEnd);
        // The first tap only completes the text. Clearing the flag after the guard time drops it,
        // along with taps made during the wait, so a fresh tap is needed to move on.
        _isTapped = false;
        yield return Wait.For(() => _isTapped);
        Sfx.Play("SE_TOUCH");
    }

    public void LotteryEvent_OnFingerTap() => _isTapped = true;
}
