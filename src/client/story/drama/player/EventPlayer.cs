using static Veylorn.CharacterFactory;
using static Veylorn.EventParser;

namespace Veylorn;

/// <summary>
/// Plays one section of a drama as an illustrated scene. Its owner loads a script, prepares a section, waits until
/// <see cref="IsReady"/>, starts it, and waits until it is done.
/// </summary>
public sealed partial class EventPlayer : Component
{
    public const string Template = "2D/Prefab/Event/Null_Event";
    public static readonly Color EffectColorRed = new(0.8f, 0.17f, 0.17f), ColorClear = new(1, 1, 1, 0);

    [Ui] SceneObject _planeBG, _baseTrans, _btnSkip;
    [Ui] Panel _panelEvent, _panelEffect, _panelIndicator, _panelBase, _panelScrollMsg;
    [Ui] Widget _screenSizeAdjuster;
    [Ui] EventCharaItem[] _charaItem;

    /// <summary>The owner's own menu is open: the back key is not the player's, and automatic play waits.</summary>
    public bool ControlBlock;

    readonly DramaAssets _assets = new();
    EventParser? _eventParser;
    List<EventItem> _lines = [];
    string _currentDramaName = "";
    int _currentDramaIdx;
    bool _forbiddenSkip, _isPlayingDramaBGM;

    /// <summary>The command for which the current line waits.</summary>
    Routine? _command;

    public bool _isEventDone { get; private set; } = true;
    public bool IsDone => _isEventDone;
    public bool IsSkipped { get; private set; }
    public string DramaName => _currentDramaName;

    public bool _isCharaTexReady => _assets.IsReady;
    public bool _isBGTexReady => _assets.IsReady;
    public bool IsResourceReady => _assets.IsReady;
    public bool IsReady => _assets.IsReady;

    bool IsCommandInForce => _command is { IsDone: false };

    /// <summary>A record that is missing or can't be read leaves no script, so every section is refused.</summary>
    public void LoadDramaData(daDrama? record) => _eventParser = record is null ? null : TryRead(() => new(record));
    public void LoadDramaData(string text) => _eventParser = TryRead(() => new(text));

    public int GetEventNum() => _eventParser?.GetQuestNum() ?? 0;
    public bool IsDramaExist(string name) => _eventParser?.GetQuestData(name)._eventList is [{ _charaNickName: not Empty }, ..];
    public bool HasIntermission() => _eventParser?.IsQuestExist(DramaName + "I") ?? false;
    public Texture? GetCharaTexture(string name) => _assets.Find<Texture>(name);
    public bool IsTextureExist(string name) => GetCharaTexture(name) is not null;
    public void AddDialog(EventItem line) => _lines.Add(line);

    public bool Initialize(int index, int pickupChara = -1) => Initialize(_eventParser?.GetQuestName(index) ?? "", pickupChara);

    /// <summary>Prepares a section; false when it is missing, empty, or meant for another party.</summary>
    /// <param name="pickupChara">Who "pickup" stands for.</param>
    public bool Initialize(string eventName, int pickupChara = -1, IEnumerable<int>? partyCharaList = null)
    {
        _pickupCharaId = pickupChara;
        SetPartyCharacter(partyCharaList);
        (_lines, _currentDramaIdx) = ([], 0);
        _bgDeco.Initialize(_assets);
        if (!IsDramaExist(eventName) || eventName == Empty)
            return false;
        var lines = _eventParser!.GetQuestData(eventName)._eventList;
        if (IsSpCommand(lines[0]._charaNickName) == SP_CommandType.If && !HasCharaIdInParty(lines[0]._dialog) && !IsExistCommonDrama(lines))
            return false;

        (_lines, _currentDramaName, _isPlayingDramaBGM, _showDramaticChain) = (lines, eventName, false, false);
        TakeSettings();
        _planeBG.Active = true;
        SetBgTexture(-1);
        foreach (var slot in _charaItem)
        {
            slot.Assets = _assets;
            slot.Initialize();
        }
        Preload();
        // The first picture is there before the cover lifts.
        if (IsNormalCommand(lines[0]._charaNickName) is var command
            and (Normal_CommandType.BG or Normal_CommandType.BG_Front or Normal_CommandType.BgDecoFront_Show or Normal_CommandType.BgDecoFront_FadeShow))
        {
            ExecNormalCommand(lines[0], command);
            _currentDramaIdx = 1;
        }
        return true;
    }

    public void StartEvent()
    {
        IsSkipped = false;
        if (_lines.Count == 0)
        {
            EndEvent();
            return;
        }
        _baseTrans.Active = _btnLog.Active = true;
        HideSkipButton(false);
        HideBackLog();
        _backLogTxt.Clear();
        (_isSelectLoop, _showDramaticChain, _selectedIdx, _selectCommandIdx) = (false, false, -1, -1);
        ClearEffects();
        ClearDialog();
        _isEventDone = false;
        SetEvent();
    }

    public void Skip()
    {
        EndEvent();
        IsSkipped = true;
    }

    public void HideSkipButton(bool hide) => (_btnSkip.Active, _btnAuto.Object.Active) = (!hide && !_forbiddenSkip, !hide);

    public void SetForbiddenSkip(bool flag)
    {
        _forbiddenSkip = flag;
        _btnSkip.Active &= !flag;
    }

    public void HidePanels() => _planeBG.Active = _baseTrans.Active = false;

    public void SetBaseDepth(int depth)
    {
        (_panelEvent.Depth, _panelEffect.Depth, _panelIndicator.Depth) = (depth + 1, depth + 2, depth + 50);
        (_panelBase.Depth, _panelScrollMsg.Depth) = (depth + 60, depth + 61);
    }

    /// <summary>The window and the buttons keep to this height, whatever the screen's.</summary>
    public void SetScreenHeight(int height)
    {
        _screenSizeAdjuster.Anchors = Anchors.Parse("l=0 r=1");
        (_screenSizeAdjuster.Height, _screenSizeAdjuster.Object.LocalY) = (height, 0);
    }

    public void UnloadResources() => _assets.Release();

    public void Debug_JumpToLine(int line)
    {
        if (_isEventDone || !IsReady)
            return;
        _command?.Stop();
        RunLine(Math.Clamp(line, 0, _lines.Count - 1));
    }

    void OnTapSkip()
    {
        if (_isEventDone)
            return;
        Sfx.Play("SE_CANCEL");
        Skip();
    }

    void RunLine(int index)
    {
        _currentDramaIdx = index;
        SetEvent();
    }

    /// <summary>Runs lines until one has to wait for the reader or for time.</summary>
    void SetEvent()
    {
        if (!IsReady)
        {
            _command = StartRoutine(RunWhenReady());
            return;
        }
        for (; !_isEventDone; _currentDramaIdx++)
        {
            _autoCountTimer = 0;
            _windowShake?.Stop();
            if (_currentDramaIdx >= _lines.Count)
                EndEvent();
            else if (!Run(_lines[_currentDramaIdx]))
                return;
        }

        IEnumerator RunWhenReady()
        {
            yield return Wait.For(() => IsReady);
            _command = null;
            SetEvent();
        }
    }

    /// <returns>Whether the next line follows at once.</returns>
    bool Run(EventItem line)
    {
        if (IsSpCommand(line._charaNickName) is not (SP_CommandType.Null or SP_CommandType.Max) and var special)
            return ExecSpCommand(line, special);
        if (IsNormalCommand(line._charaNickName) is not Normal_CommandType.Max and var normal)
            return Await(ExecNormalCommand(line, normal), keepsText: normal == Normal_CommandType.Wait && line._windowType == Window_CommandType.DontClearDialog);
        if (IsCharaCommand(line._dialog) is not Chara_CommandType.Max and var motion)
            return Await(ExecCharaCommand(line, motion), keepsText: false);
        SetText(line);
        return false;
    }

    /// <param name="steps">Null for a command that is over already.</param>
    bool Await(IEnumerator? steps, bool keepsText)
    {
        if (steps is null)
            return true;
        if (!keepsText)
            ClearDialog();
        _nextIcon.Active = false;
        _command = StartRoutine(Complete());
        return false;

        IEnumerator Complete()
        {
            yield return steps;
            _command = null;
            RunLine(_currentDramaIdx + 1);
        }
    }

    void EndEvent()
    {
        (_isEventDone, _currentDramaIdx, _spCommand) = (true, _lines.Count, SP_CommandType.Max);
        if (_isPlayingDramaBGM)
            SoundManager.GetBgmPlayer().FadeOut(0.3f);
        _isPlayingDramaBGM = _nullSelectButton.Active = false;
        _playingVoice?.Stop();
        StopAllRoutines();
        StopShakeBG();
        _bgTex.Depth = DefaultBgDepth;
        HideBackLog();
    }

    void Preload()
    {
        var background = -1;
        foreach (var line in _lines)
        {
            var command = IsNormalCommand(line._charaNickName);
            if (command is Normal_CommandType.BG or Normal_CommandType.BG_Front && IsNumber(line._dialog, out int id))
                PreloadBgTexture(background = id);
            Download("Voice", line._voice);
            Preload(line, command);
        }
        // A battle without a ground of its own is fought where the story stands.
        DataManager.battle.setBackgroundByDramaBG(background);
    }

    void Preload(EventItem line, Normal_CommandType command)
    {
        switch (command)
        {
            case Normal_CommandType.BGM:
                foreach (var cue in line._dialog.Split(':', 2))
                    Download("BGM", cue);
                break;
            case Normal_CommandType.SE:
                Download("SE", line._dialog);
                break;
            case Normal_CommandType.BgDecoFront_FadeShow or Normal_CommandType.BgDecoFront_Show:
                _bgDeco.PreloadTextures(DecorationOf(line));
                break;
            case Normal_CommandType.Item or Normal_CommandType.ItemBG:
                _assets.Request<Texture>(DramaAssets.Items, line.Arguments[0]);
                break;
            case Normal_CommandType.Effect_Once or Normal_CommandType.Effect_LoopStart:
                _assets.Request<SceneObject>(DramaAssets.Effects, line._dialog);
                break;
            case not Normal_CommandType.Max:
                _assets.Request<SceneObject>(DramaAssets.Effects, GetEffectFileName(command, line._dialog));
                break;
            case var _ when IsSpCommand(line._charaNickName) == SP_CommandType.Select:
                foreach (var option in OptionsOf(line).Where(option => option.Face > 0))
                    _assets.Request<Texture>(DramaAssets.Faces, GetCharaTextureNameFaceBustUp(option.Face));
                break;
            case var _ when line._charaID >= 1 && _eventParser!.IsCharaContained(line._charaID):
                _assets.RequestFigure(line._charaID);
                break;
        }
    }

    static void Download(string folder, string cue)
    {
        if (cue != "" && DataManager.file.isServerFileExists(folder, cue))
            AssetBundleManager.Get().DownloadRequest(typeof(AudioClip), "Bundle/" + folder, cue);
    }
}
