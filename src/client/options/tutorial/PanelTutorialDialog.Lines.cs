/*
 * Carries out the lines of a lesson in order. SetEvent loops from _curDialogIdx and lets Run
 * handle each line until one has to wait. A step that takes time is wrapped by Await, which calls
 * PlayNext when it is over; a spoken line goes on by a tap or from OnFrame, and a hold through
 * ResumeTutorialEvent. _command and _tutorialCommand record what is being waited for, and taps and
 * frames check them before moving on.
 */
using static Veylorn.EventParser;

namespace Veylorn;

// What each line of a lesson does.
public sealed partial class PanelTutorialDialog
{
    /// <summary>
    /// The figures stand at 50 to 52 and the speaker at 53, so an item at 49 lies behind them all
    /// and one at 54 in front.
    /// </summary>
    const int BackItemDepth = 49, _frontCharaDepth = 53, FrontItemDepth = 54;
    const float CharaFadeTime = 0.3f, ItemFadeTime = 0.2f;
    static readonly int[] _defCharaDepth = [50, 52, 51];
    static readonly DramaShake WindowShake = new(new(-3, -5), new(3, 5), 0.1f, 0.05f), CharaShake = new(new(-3, -5), new(3, -3), 0.05f, 0.05f);

    Routine? _windowShake, _quake;

    void PlayNext()
    {
        _curDialogIdx++;
        SetEvent();
    }

    /// <summary>Plays lines until one waits for the reader, the owner or time.</summary>
    public void SetEvent()
    {
        // Each start clears the previous wait: Max stands for no pending command, and the stored
        // frame lets OnTap ignore a tap made in this same frame.
        _windowShake?.Stop();
        (_tutorialCommand, _nextIcon.Active, _lineFrame) = (Tutorial_CommandType.Max, false, Time.Frame);
        // A line that waits returns before the increment, so the index stays on it and PlayNext
        // steps past it. With a BGM line at 0 and speech at 1, the loop plays the music, moves to
        // 1, speaks and leaves the index at 1.
        for (; !_isEventDone; _curDialogIdx++)
            if (_curDialogIdx >= _lines.Count)
                _isEventDone = true;
            else if (!Run(_lines[_curDialogIdx]))
                return;
    }

    /// <returns>Whether the next line follows at once.</returns>
    bool Run(EventItem line)
    {
        // The first check that fits takes the line, and Max means no match. Tutorial and normal
        // commands are told by the name, the other two by the text; what is left is speech.
        if (IsTutorialCommand(line._charaNickName) is not Tutorial_CommandType.Max and var lesson)
            return ExecTutorialCommand(line._dialog, lesson);
        // Lessons don't branch: such a line only waits for a tap.
        if (IsSpCommand(line._dialog) is not (SP_CommandType.Null or SP_CommandType.Max))
            return false;
        if (IsCharaCommand(line._dialog) is not Chara_CommandType.Max and var motion)
            return Await(ExecCharaCommand(line, motion));
        if (IsNormalCommand(line._charaNickName) is not Normal_CommandType.Max and var normal)
            return Await(ExecNormalCommand(line, normal));
        Speak(line);
        return false;
    }

    /// <summary>
    /// Null steps mean the work is already done, so the loop goes on. Otherwise the text is
    /// cleared, which leaves OnFrame nothing to type or advance, and _command keeps taps out until
    /// the steps end.
    /// </summary>
    bool Await(IEnumerator? steps)
    {
        if (steps is null)
            return true;
        ClearDialog();
        _command = StartRoutine(Complete());
        return false;

        IEnumerator Complete()
        {
            yield return steps;
            // Cleared before PlayNext, because the next line may store a routine of its own here
            // and clearing afterwards would lose it.
            _command = null;
            PlayNext();
        }
    }

    void ClearDialog() => (_currentTxt, _dialogTxt.Text) = (null, "");

    /// <summary>
    /// Returns whether the next line follows at once. Messages to the owner do not wait for a
    /// reply, except HoldDrama. A window position that is not a number matches no case and is
    /// passed over.
    /// </summary>
    bool ExecTutorialCommand(string argument, Tutorial_CommandType command)
    {
        switch (command)
        {
            case Tutorial_CommandType.SetWindowPosition when IsNumber(argument, out float y):
                _dialogTrans.LocalY = y;
                break;
            case Tutorial_CommandType.ExecSeqCommand:
                _sequenceObject?.Send("SequenceCommand", argument);
                break;
            case Tutorial_CommandType.SetPointer:
                _sequenceObject?.Send("SetPointerIcon", argument);
                break;
            case Tutorial_CommandType.DisableInputExcept:
                _sequenceObject?.Send("DisableInputExcept", argument);
                break;
            case Tutorial_CommandType.EnableTouchBlock:
                EnableTouchBlock(argument == "true");
                break;
            case Tutorial_CommandType.EnableFadeBG:
                EnableFadeBG(argument == "true");
                break;
            case Tutorial_CommandType.SetTutorialTitle:
                return Await(ShowTitle(argument));
            case Tutorial_CommandType.WaitOnTap:
                (_tutorialCommand, _nextIcon.Active) = (command, true);
                return false;
            case Tutorial_CommandType.HoldDrama:
                // Held first: the owner may let go within the message.
                HoldTutorialEvent();
                _sequenceObject?.Send("HoldTutorialDrama", argument);
                return false;
        }
        return true;
    }

    IEnumerator ShowTitle(string title)
    {
        // Has to come first, since it also switches the title object off.
        HidePanel();
        (_txtInfo.Text, _nullInfoTitle.Object.Active) = (title, true);
        var clip = _nullInfoTitle.States[0];
        for (var time = 0f; time < clip.Length; time += Time.RealDelta)
        {
            _nullInfoTitle.Sample(clip.Name, time);
            yield return null;
        }
        _nullInfoTitle.Object.Active = false;
    }

    /// <summary>
    /// Returns the steps to wait for, or null when the command is done at once or the position has
    /// no slot.
    /// </summary>
    IEnumerator? ExecCharaCommand(EventItem line, Chara_CommandType command)
    {
        if (_charaObj.ElementAtOrDefault((int)line._charaPosType) is not { } slot)
            return null;
        switch (command)
        {
            case Chara_CommandType.In when slot.Hold(line._charaID):
                return slot.FadeIn(CharaFadeTime).AsSteps();
            case Chara_CommandType.Hide:
                slot.Hold(line._charaID);
                slot.SetCharaSpriteActive(false);
                break;
            case Chara_CommandType.Show:
                slot.ShowCharacter(line._charaID);
                break;
            // The commands below need a figure on show; without one they are passed over. An In
            // whose Hold fails also falls through to here and ends in null.
            case var _ when !slot.IsCharaShown():
                break;
            case Chara_CommandType.Out:
                return slot.FadeOut(0.5f);
            case Chara_CommandType.DeadEnemy or Chara_CommandType.DeadZako:
                return slot.FadeOut(command == Chara_CommandType.DeadEnemy ? 0.5f : 0.1f, EventPlayer.EffectColorRed);
            case Chara_CommandType.Damage:
                slot.Shake(CharaShake, 3);
                // Runs beside the lesson: null is still returned, so the next line waits for
                // neither the shake nor the colour.
                StartRoutine(slot.Redden());
                break;
            case Chara_CommandType.Shake_Random:
                slot.Shake(CharaShake, 3);
                break;
        }
        return null;
    }

    IEnumerator? ExecNormalCommand(EventItem line, Normal_CommandType command)
    {
        switch (command)
        {
            case Normal_CommandType.BGM:
                EventPlayer.PlayMusic(line._dialog);
                break;
            case Normal_CommandType.SE when line._dialog != "":
                Sfx.Play(line._dialog);
                break;
            case Normal_CommandType.MulCharaOut:
                return EventCharaItem.FadeOutAll(_charaObj, line.Arguments, 0.4f);
            case Normal_CommandType.Wait:
                return Wait.RealSeconds(line.GetSpeed(1)).AsSteps();
            case Normal_CommandType.Item or Normal_CommandType.ItemBG:
                // An item takes the horizontal place of the figure's slot, or 0 if the position
                // has none.
                var x = _charaObj.ElementAtOrDefault((int)line._charaPosType)?.GetCharaPosX() ?? 0;
                return _item.Show(_assets, line.Arguments, x, command == Normal_CommandType.Item ? FrontItemDepth : BackItemDepth, ItemFadeTime);
            case Normal_CommandType.ItemOut:
                return _item.FadeOut(ItemFadeTime);
            case Normal_CommandType.Quake:
                // The earlier quake is stopped so that two do not move the same object at once.
                // The lesson does not wait for it.
                _quake?.Stop();
                _quake = StartRoutine(DramaShake.Quake.Play(Object, (int)line.GetSpeed(1)));
                break;
        }
        return null;
    }

    /// <summary>
    /// Only sets the line up; OnFrame types the text. _counter at 0 makes the first step due at
    /// once, and _tapCounter holds back a tap that would turn the page too soon after the line
    /// began.
    /// </summary>
    void Speak(EventItem line)
    {
        var isMascot = line._windowType == Window_CommandType.TutorialTofla;
        (_dialogTrans.Active, _spriteTofla.Active) = (true, isMascot);
        // An empty name leaves the label as it was, so a speaker can go on over several lines.
        // Narrator as name or as text hides it.
        if (line._charaNickName != "")
        {
            _nullNameLabel.Active = line._charaNickName != Narrator && line._dialog != Narrator;
            _charaName.Text = line._charaNickName.Replace(DramaText.HeroMark, _playerName);
        }
        if (!isMascot)
            ShowSpeaker(line);
        _dialogTxt.FontSize = line._windowType == Window_CommandType.Roud ? EventPlayer.FontScaleBig : EventPlayer.FontScaleNormal;
        if (line._windowType == Window_CommandType.Roud)
            _windowShake = StartRoutine(WindowShake.Play(_dialogTrans, 8));
        (_currentTxt, _dialogTxt.Text) = (new(line._dialog.Replace(DramaText.HeroMark, _playerName)), "");
        (_counter, _tapCounter) = (0, Time.RealNow + EventPlayer.TapWaitTime);
    }

    void ShowSpeaker(EventItem line)
    {
        foreach (var (index, slot) in _charaObj.Index())
        {
            // If character 7 speaks at position 1, slot 1 comes to the front and is lit, or fades
            // in when it held someone else. Another slot that holds 7 is emptied, so the figure
            // does not stand twice, and the rest are dimmed.
            var (speaks, holdsSpeaker) = (index == (int)line._charaPosType && line._charaID >= 1, slot.GetCurCharaId() == line._charaID);
            // The depth table has three entries, so a fourth slot would need one more.
            slot.SetDepth(speaks ? _frontCharaDepth : _defCharaDepth[index]);
            if (speaks && holdsSpeaker)
                slot.SetColor(Color.White);
            else if (speaks && slot.SetCharaTexture(line._charaID))
                slot.FadeIn(CharaFadeTime);
            else if (holdsSpeaker)
                slot.DisableCharacter();
            else
                slot.SetColor(EventCharaItem.Dimmed);
        }
    }
}
