/*
 * Plays a band clip and then starts the rune cells at fixed intervals. The calls must come in the
 * order Initialize, SetRunes, Play: the cells need the resource manager, and Play looks at how
 * many there are. OnFrame drives the reveal from a timer, and the owner polls IsPlayFinished or
 * calls Skip.
 */
namespace Veylorn;

/// <summary>Reveals the runes of a draw, one after the other.</summary>
public sealed class PanelGetRunesEffect : Component
{
    enum State { Init, PlayingBand, PlayingRunes, WaitPlaying, Finished }

    const string Band = "Result_RunGet";
    /// <summary>
    /// With three runes the cells start about 1, 1.5 and 2 seconds after Play, each on the first
    /// frame that reaches its time.
    /// </summary>
    const float RuneEffectStartWaitTime = 1, RuneEffectIntervalTime = 0.5f;

    [Ui] ClipPlayer _getAnimation;
    [Ui] Grid _grid;

    readonly List<GetEffectRune> _effectRuneList = [];
    CardResourceManager _resourceManager = null!;
    State _state;
    /// <summary>
    /// The next cell to start, not the one playing.
    /// </summary>
    int _targetRuneIndex;
    float _timer;

    public void Initialize(SceneObject owner, CardResourceManager resourceManager) => _resourceManager = resourceManager;

    public void SetRunes(int[]? runeIds)
    {
        if (runeIds is null)
        {
            DebugUtils.LogError("獲得した刻印がありません : PanelGetRuneEffect::SetRunes");
            return;
        }
        // Gives one cell per id, so Zip leaves none over.
        _effectRuneList.Resize(runeIds.Length, GetEffectRune.TemplatePath, _grid.Object);
        foreach (var (cell, id) in _effectRuneList.Zip(runeIds))
        {
            cell.Initialize(Object, _resourceManager);
            cell.SetRune(DataManager.rune.GetRuneData(id));
        }
        _grid.Reposition();
    }

    /// <summary>
    /// Without cells it is finished at once; otherwise OnFrame would index into an empty list and
    /// the owner would wait.
    /// </summary>
    public void Play()
    {
        _getAnimation.Play(Band);
        (_state, _targetRuneIndex, _timer) = (_effectRuneList.Count > 0 ? State.PlayingBand : State.Finished, 0, 0);
    }

    public bool IsPlayFinished() => _state == State.Finished;

    public void Skip()
    {
        // Stops OnFrame from starting further cells.
        _state = State.Finished;
        _getAnimation.Stop();
        // Stopping alone need not leave the band in its last pose, so that pose is sampled.
        _getAnimation.Sample(Band, _getAnimation[Band]!.Length);
        _effectRuneList.ForEach(cell => cell.Skip());
    }

    protected override void OnFrame()
    {
        _timer += Time.Delta;
        switch (_state)
        {
            case State.PlayingBand when _timer >= RuneEffectStartWaitTime:
            case State.PlayingRunes when _timer >= RuneEffectIntervalTime:
                _effectRuneList[_targetRuneIndex++].Play();
                (_state, _timer) = (_targetRuneIndex < _effectRuneList.Count ? State.PlayingRunes : State.WaitPlaying, 0);
                break;
            // Reached after the last cell has started; its clip and those before it may still be
            // running.
            case State.WaitPlaying when _effectRuneList.TrueForAll(static cell => cell.IsFinished()):
                _state = State.Finished;
                break;
        }
    }

    void CallPlayJingle() => Sfx.Play("JINGLE_KOKUIN_GET");
}
