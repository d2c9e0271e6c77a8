using System.Numerics;
using static Veylorn.EventParser;

namespace Veylorn;

/// <summary>
/// Plays a lesson over another screen. Its script talks to the owner by the messages "SequenceCommand", "SetPointerIcon",
/// "DisableInputExcept" and "HoldTutorialDrama". All of it runs on real time, so it goes on in a paused battle.
/// </summary>
public sealed partial class PanelTutorialDialog : Component
{
    public const string Template = "2D/Prefab/Tutorial/Panel_Tutorial";

    /// <summary>The hold at which a player who has skipped the lessons comes in.</summary>
    const string SkipEntry = "LoadWorld";

    [Ui] public PositionTween _pointerParameter;
    [Ui] SceneObject _nullNameLabel, _dialogTrans, _pointerTrans, _spriteTofla, _nullDialogBox, _nextIcon;
    [Ui] ClipPlayer _nullInfoTitle;
    [Ui] EventCharaItem[] _charaObj;
    [Ui] DramaItem _item;
    [Ui] Label _charaName, _dialogTxt, _txtInfo;
    [Ui] Sprite _fadeBG, _window;
    [Ui] Collider _touchBlock;

    public SceneObject? _sequenceObject;

    readonly DramaAssets _assets = new();
    List<EventItem> _lines = [];
    DramaText? _currentTxt;
    Tutorial_CommandType _tutorialCommand = Tutorial_CommandType.Max;
    Routine? _command;
    string _playerName = "";
    int _curDialogIdx, _lineFrame;
    double _counter, _tapCounter;
    bool _isEventPlaying, _isEventDone, _onFixedPosition;
    DoubleClick _readOn;

    public bool _isCharaTexReady => _assets.IsReady;
    public bool IsSpeaking => _dialogTrans.Active;

    /// <summary>A click only reads on now, or is the second half of one that did.</summary>
    public bool TakesClicks => _readOn.IsSecond || IsSpeaking && (_nextIcon.Active || _currentTxt is { IsComplete: false });

    public bool IsHeld => _tutorialCommand == Tutorial_CommandType.HoldDrama;
    bool IsBusy => _command is { IsDone: false } || _tutorialCommand != Tutorial_CommandType.Max;

    public static PanelTutorialDialog Create(SceneObject parent) => Resources.Instantiate<PanelTutorialDialog>(Template, parent)!;

    public bool IsTextureReady() => _isCharaTexReady;

    /// <summary>A hold as the last line counts as the end: the tap that answers it may leave the scene.</summary>
    public bool IsEnd() => _isEventDone || IsHeld && _curDialogIdx == _lines.Count - 1;

    public void LoadDramaData(string? eventData, string chapterName) => Initialize(TryRead(() => new(eventData)), chapterName);
    public void LoadDramaData(daDrama eventData) => Initialize(TryRead(() => new(eventData)), $"{eventData.chapter}");

    void Initialize(EventParser? script, string chapter)
    {
        Object.Active = true;
        StopAllRoutines();
        _lines = script?.GetQuestData(chapter)._eventList ?? [];
        (_isEventDone, _isEventPlaying, _onFixedPosition, _tutorialCommand) = (_lines.Count == 0, false, false, Tutorial_CommandType.Max);
        foreach (var line in _lines)
            if (IsNormalCommand(line._charaNickName) is Normal_CommandType.Item or Normal_CommandType.ItemBG)
                _assets.Request<Texture>(DramaAssets.Items, line.Arguments[0]);
            else if (line._charaID >= 1 && line._windowType != Window_CommandType.TutorialTofla && script!.IsCharaContained(line._charaID))
                _assets.RequestFigure(line._charaID);
        foreach (var slot in _charaObj)
            slot.Assets = _assets;
        HidePanel();
    }

    /// <summary>Begins as soon as the pictures are there.</summary>
    public void StartEvent(SceneObject? seqObj = null)
    {
        _sequenceObject = seqObj;
        if (_lines.Count == 0)
            return;
        StopAllRoutines();
        HidePanel();
        ClearDialog();
        SetPlayerName();
        (_isEventPlaying, _isEventDone, _tutorialCommand) = (true, false, Tutorial_CommandType.Max);
        _curDialogIdx = TutorialManager.Skip == TutorialManager.SkipState.None ? 0
            : Math.Max(0, _lines.FindIndex(line => line is { _charaNickName: "hold", _dialog: SkipEntry }));
        _command = StartRoutine(Begin());

        IEnumerator Begin()
        {
            while (!_isCharaTexReady)
                yield return null;
            _command = null;
            SetEvent();
        }
    }

    public void SetSequenceObject(SceneObject? seqObj) => _sequenceObject = seqObj;
    public void SetPlayerName() => _playerName = DramaText.HeroName();
    public void AddDialog(EventItem item) => _lines.Add(item);
    public void SkipEvent() => (_isEventDone, _curDialogIdx) = (true, _lines.Count);
    public void HoldTutorialEvent() => _tutorialCommand = Tutorial_CommandType.HoldDrama;

    public void ResumeTutorialEvent()
    {
        if (IsHeld)
            PlayNext();
    }

    /// <summary>Takes away all that is seen; what blocks the touches stays.</summary>
    public void HidePanel(bool hide = true)
    {
        _nullInfoTitle.Object.Active = _nullNameLabel.Active = _nextIcon.Active = _dialogTrans.Active = _fadeBG.Enabled = false;
        HidePointer();
        _item.Hide();
        foreach (var slot in _charaObj)
            slot.Initialize();
    }

    /// <summary>The hand points down and to the right unless it is flipped.</summary>
    public void SetPointer(Vector3 pointTarget, bool flipX = false, bool flipY = false, bool globalPosition = false)
    {
        _pointerTrans.LocalPosition = (globalPosition ? _pointerTrans.Parent!.ToLocal(pointTarget) : pointTarget) with { Z = 0 };
        (_pointerTrans.LocalScale, _pointerTrans.Active) = (new(flipX ? -1 : 1, flipY ? -1 : 1, 1), true);
    }

    public void SetPointer(float x, float y, bool flipX = false, bool flipY = false, bool globalPosition = false) =>
        SetPointer(new Vector3(x, y, 0), flipX, flipY, globalPosition);

    public void ShowPointer() => _pointerTrans.Active = true;
    public void HidePointer() => _pointerTrans.Active = false;
    public bool IsPointerActive() => _pointerTrans.Active;
    public Vector3 GetPointerLocalPosition() => _pointerTrans.LocalPosition;
    public PositionTween GetPointerParameter() => _pointerParameter;

    public void EnableTouchBlock(bool enable, Vector2 pos = default) => (_touchBlock.Enabled, _touchBlock.Object.LocalPosition) = (enable, new(pos, 0));
    public void EnableFadeBG(bool enable) => _fadeBG.Enabled = enable;

    /// <summary>The window then ends beside the battle's buttons.</summary>
    public void LeaveRoomForButtons() => _window.Anchors = Anchors.Parse("l=0+12 r=1-80");

    public void SetFixedPosition() => (_onFixedPosition, _nullDialogBox.LocalPosition) = (true, Vector3.Zero);

    protected override void OnCreate() => EnableTouchBlock(false);
    protected override void OnEnable() => Gestures.Listen(this, tap: OnTap);

    protected override void OnFrame()
    {
        if (!_isEventPlaying || _isEventDone || _currentTxt is not { } text)
            return;
        if (_onFixedPosition)
            _nullDialogBox.LocalPosition = Vector3.Zero;
        if (!text.IsComplete && Time.RealNow >= _counter)
        {
            _counter = Time.RealNow + text.Step(EventPlayer.MsgWaitTime, pauses: false);
            _dialogTxt.Text = text.Shown;
        }
        if (!text.IsComplete || IsBusy)
            return;
        // What the line has asked for can be done while it still stands there.
        if (_curDialogIdx + 1 < _lines.Count && IsTutorialCommand(_lines[_curDialogIdx + 1]._charaNickName) != Tutorial_CommandType.Max)
            PlayNext();
        else
            _nextIcon.Active = true;
    }

    void OnTap(int finger, Vector2 at)
    {
        // The tap that has answered a hold is not meant for the line that follows it.
        if (!_isEventPlaying || _isEventDone || _lineFrame == Time.Frame || IsBusy && _tutorialCommand != Tutorial_CommandType.WaitOnTap)
            return;
        _readOn.Begin();
        if (_currentTxt is { IsComplete: false } text)
        {
            text.Complete();
            _dialogTxt.Text = text.Shown;
        }
        else if (Time.RealNow >= _tapCounter)
        {
            Sfx.Play("SE_TOUCH");
            PlayNext();
            return;
        }
        _tapCounter = Time.RealNow;
    }
}
