using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using static Veylorn.EventParser;

namespace Veylorn;

// The text window: typing, taps, automatic play and the log of what was said.
public sealed partial class EventPlayer
{
    public enum SpeedType { Normal, Fast, Fastest }

    /// <summary>Seconds for one character.</summary>
    public const float MsgWaitTime = 0.04f, MsgWaitTimeFast = 0.03f, MsgWaitTimeFaster = 0.02f, MsgWaitTimeFastest = 0.01f;
    public const float TapWaitTime = 0.2f;
    public const int MsgAddNum = 1, FontScaleNormal = 30, FontScaleBig = 40;
    public const string SpeedKey = "DramaSpeed";

    const float AutoCountTime = 2, AutoCountTimeAfterVoice = 1, SpeakerFadeTime = 0.2f;
    static readonly DramaShake WindowShake = new(new(-5), new(5, 0), 0.1f, 0.05f);

    [Ui] DramaNamePlate _namePlate;
    [Ui] Label _dialogTxt, _txtBkLog;
    [Ui] SceneObject _dialogTrans, _nextIcon, _btnLog, _nullBackLog;
    [Ui] Button _btnAuto;
    [Ui] ScrollView _dragPanel;

    readonly StringBuilder _backLogTxt = new();
    DramaText _currentTxt = new("");
    string _playerName = "";
    SpeedType _speedType;
    float _counter, _curMsgWaitTime, _tapCounter, _autoCountTimer;
    bool _auto, _currentVoice;
    SePlayer.SEPoolCtrl? _playingVoice;
    Routine? _windowShake;

    float _speedRate => _speedType switch { SpeedType.Fast => 0.5f, SpeedType.Fastest => 0, _ => 1 };
    bool IsScripted => _spCommand == SP_CommandType.Auto;

    /// <summary>Closes a reading aid, "{base:reading}", in which the typed part ends. The reading itself comes all at once.</summary>
    public static void rubiTextUpdate(string currentTxt, ref int currentOffset, ref string dialog)
    {
        if (s_regexRubi0.IsMatch(dialog))
            dialog += ":}";
        else if (s_regexRubi1.IsMatch(dialog))
        {
            var end = currentTxt.IndexOf('}', Math.Min(currentOffset, currentTxt.Length));
            dialog += end < 0 ? "}" : currentTxt[currentOffset..(end + 1)];
            currentOffset = Math.Max(currentOffset, end + 1);
        }
    }

    /// <summary>The text ends inside a base.</summary>
    [GeneratedRegex(@"\{[^:\}]*\z")]
    private static partial Regex s_regexRubi0 { get; }

    /// <summary>The text ends inside a reading.</summary>
    [GeneratedRegex(@"\{[^:\}]*:[^\}]*\z")]
    private static partial Regex s_regexRubi1 { get; }

    void TakeSettings()
    {
        if ((SpeedType)LocalSettings.GetInt(SpeedKey) is var speed && Enum.IsDefined(speed))
            _speedType = speed;
        _playerName = DramaText.HeroName();
    }

    string WithHero(string text) => text.Replace(DramaText.HeroMark, _playerName);

    void SetText(EventItem line)
    {
        DramaNamePlate.GetTypeAndRemovedKeyword(line._charaNickName, out var name);
        if (line._charaNickName != "")
        {
            _namePlate.Object.Active = name != Narrator;
            _namePlate.SetPlate(line._charaNickName);
            AddToLog((_backLogTxt.Length > 0 ? "\n\n" : "") + (name == Narrator ? "" : WithHero(name) + "\n"));
        }
        ShowSpeaker(line, isNarration: name == Narrator);
        SetWindowEffect(line._windowType);

        // A voice speaks on over lines without one.
        _currentVoice = line._voice != "";
        if (_currentVoice)
        {
            _playingVoice?.Stop();
            _playingVoice = SoundManager.GetSePlayer().PlayVoice(line._voice, Vector3.Zero, 1);
        }
        (_currentTxt, _counter, _tapCounter) = (new(WithHero(line._dialog)), -1, TapWaitTime);
        (_dialogTxt.Text, _nextIcon.Active) = ("", false);
        AddToLog(BackLogEntry(_currentTxt.Whole));
        if (_speedType == SpeedType.Fastest)
            CompleteText();
    }

    void ShowSpeaker(EventItem line, bool isNarration)
    {
        var (speaking, id) = (SlotOf(line), line._charaID);
        if (speaking is null)
            return;
        if (!speaking.IsAnimPlaying() || speaking.GetCurCharaId() != id)
            speaking.ResetEffects();
        foreach (var slot in _charaItem)
        {
            var held = slot.GetCurCharaId();
            if (slot == speaking && !isNarration && id >= 1)
                BringForward(slot, held, id);
            else if (slot != speaking && held == id)
                slot.DisableCharacter();
            else if (held >= 0)
                slot.SetColor(EventCharaItem.Dimmed);
        }
        SetCharaDepth(speaking);
    }

    void BringForward(EventCharaItem slot, int held, int id)
    {
        var wasShown = slot.IsCharaShown();
        if (held == id)
            slot.SetColor(Color.White);
        else if (!slot.SetCharaTexture(id))
            return;
        else if (wasShown && _eventParser!.IsSameCharacter(held, id))
            slot.ShowCharacter(id);
        else
            slot.FadeIn(SpeakerFadeTime);
    }

    void SetWindowEffect(Window_CommandType type)
    {
        _dialogTxt.FontSize = type == Window_CommandType.Roud ? FontScaleBig : FontScaleNormal;
        _curMsgWaitTime = (IsScripted ? type : Window_CommandType.None) switch
        {
            Window_CommandType.Dialog_Fastest => MsgWaitTimeFastest,
            Window_CommandType.Dialog_Faster => MsgWaitTimeFaster,
            Window_CommandType.Dialog_Fast => MsgWaitTimeFast,
            _ => MsgWaitTime,
        };
        if (type is Window_CommandType.Roud or Window_CommandType.ShakeDialog)
            _windowShake = StartRoutine(WindowShake.Play(_dialogTrans, 8));
    }

    void ClearDialog()
    {
        _namePlate.Object.Active = _nextIcon.Active = _currentVoice = false;
        (_currentTxt, _dialogTxt.Text) = (new(""), "");
    }

    void CompleteText()
    {
        _currentTxt.Complete();
        (_dialogTxt.Text, _tapCounter, _nextIcon.Active) = (_currentTxt.Shown, -1, !IsScripted);
    }

    protected override void OnFrame()
    {
        if (_isEventDone)
            return;
        if (!ControlBlock && !SequenceManager.IsTutorial() && SequenceManager.PollBackButton(this))
        {
            TakeBackKey();
            return;
        }
        _tapCounter -= Time.RealDelta;
        if (IsCommandInForce || _spCommand == SP_CommandType.Select)
            return;
        if (_currentTxt.IsComplete)
        {
            AwaitReader();
            return;
        }
        if (_counter <= 0)
        {
            _counter = _currentTxt.Step(_curMsgWaitTime, pauses: !IsScripted) * _speedRate;
            _dialogTxt.Text = _currentTxt.Shown;
        }
        _counter -= Time.RealDelta;
    }

    void TakeBackKey()
    {
        if (_nullBackLog.Active)
            HideBackLog();
        else if (_spCommand == SP_CommandType.Select)
            SelectByIndex(0);
        else
            Next();
    }

    void AwaitReader()
    {
        if (IsScripted)
        {
            // The faster a text is typed, the longer it must stand.
            _autoCountTimer += Time.RealDelta;
            if (_autoCountTimer > 25 * _curMsgWaitTime - _speedRate)
                RunLine(_currentDramaIdx + 1);
            return;
        }
        _nextIcon.Active = true;
        if (!_auto || _nullBackLog.Active || ControlBlock || _currentDramaIdx >= _lines.Count - 1)
            return;
        if (_currentVoice && (_playingVoice is null || _playingVoice.isPlay()))
            return;
        _autoCountTimer += Time.RealDelta;
        if (_autoCountTimer > (_currentVoice ? AutoCountTimeAfterVoice : AutoCountTime))
            Next();
    }

    public void Next()
    {
        if (_isEventDone || IsCommandInForce || IsScripted || _spCommand == SP_CommandType.Select || Array.Exists(_charaItem, static slot => slot.IsTweening))
            return;
        if (!_currentTxt.IsComplete)
            CompleteText();
        else if (_tapCounter > 0)
            _tapCounter = -1;
        else
        {
            _playingVoice?.Stop();
            _nextIcon.Active = false;
            Sfx.Play("SE_TOUCH");
            RunLine(_currentDramaIdx + 1);
        }
    }

    void OnAuto()
    {
        Sfx.Play("SE_TOUCH");
        _auto = !_auto;
        _btnAuto.NormalColor = _auto ? EventCharaItem.Dimmed : Color.White;
        _btnAuto.UpdateColor();
    }

    /// <summary>What is heard again in a choice's loop is not written twice.</summary>
    void AddToLog(string text)
    {
        if (!_isSelectLoop)
            _backLogTxt.Append(text);
    }

    static string BackLogEntry(string text)
    {
        var lines = text.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var isQuoted = text.StartsWith('『') && text.IndexOf('』') == text.Length - 1;
        return isQuoted ? "　" + string.Join("\n　", lines) : $"　「{string.Join("\n　　", lines)}」";
    }

    void OnSelectLog()
    {
        if (_isEventDone || IsScripted)
            return;
        Sfx.Play("SE_TOUCH");
        if (!_currentTxt.IsComplete)
            CompleteText();
        (_nullBackLog.Active, _txtBkLog.Text) = (true, _backLogTxt.ToString());
        _dragPanel.SetPosition(Vector2.UnitY);
    }

    void OnSelectBack() => HideBackLog();

    /// <summary>Leaves only the place, for a window that would stand before the figures.</summary>
    public void ClearStage()
    {
        _dialogTrans.Active = false;
        foreach (var figure in _charaItem)
            figure.Object.Active = false;
    }

    public void HideBackLog()
    {
        _dragPanel.StopSpring();
        _nullBackLog.Active = false;
    }
}
