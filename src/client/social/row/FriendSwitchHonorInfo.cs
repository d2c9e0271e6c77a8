/*
 * Switches between a player's comment and honor title on a timer. Initialize sets the times and
 * the mode and leaves the component waiting; PlayStart sets the cycle going, and OnFrame then
 * moves it on. The mode selects a list of entries, and the index into it decides which of the two
 * parts is active. Data for a guest locks the mode to the comment until data for a friend arrives
 * or Initialize runs again.
 */
namespace Veylorn;

/// <summary>Shows a player's comment and honor title by turns, or only one of them.</summary>
public sealed class FriendSwitchHonorInfo : Component
{
    public enum SwitchMode { Cycle, OnlyComment, OnlyHonor, Max }
    public enum CycleMode { Comment, Honor, Max }
    public enum State { Init, Wait, ChangeLoop }

    /// <summary>By <see cref="SwitchMode"/>.</summary>
    static readonly CycleMode[][] Cycles = [[CycleMode.Comment, CycleMode.Honor], [CycleMode.Comment], [CycleMode.Honor]];

    [Ui] FriendCommentsInfo _commentsInfo;
    [Ui] HonorPlateButton _honorPlate;
    CycleMode[] _cycleList = Cycles[0];
    State _state;
    int _cycleIndex;
    float _countTimer, _startCounterTime, _switchCounterTime;

    /// <summary>A guest has no title, whatever the screen's mode.</summary>
    bool _cycleFixFlag;

    /// <summary>
    /// The lock is released before SetShowMode, which would otherwise ignore the mode.
    /// </summary>
    public void Initialize(float startCounterTime, float switchCounterTime, SwitchMode switchMode)
    {
        (_startCounterTime, _switchCounterTime, _cycleFixFlag, _state) = (startCounterTime, switchCounterTime, false, State.Wait);
        _commentsInfo.Initialize();
        _honorPlate.Initialize(usePhrase: true, useEffect: true, null, 1);
        SetShowMode(switchMode);
    }

    public void SetShowMode(SwitchMode mode)
    {
        if (_cycleFixFlag)
            return;
        // A mode without a list, such as Max, keeps the list in use but still starts it over.
        _cycleList = Cycles.ElementAtOrDefault((int)mode) ?? _cycleList;
        Begin();
    }

    public void SetInfo(FriendInfo? friend)
    {
        // Lifts the guest's lock but keeps the present list; another mode takes a call of
        // SetShowMode after this one.
        _cycleFixFlag = false;
        _commentsInfo.SetInfo(friend);
        if (friend is not null)
            _honorPlate.SetHonorData(friend.honor);
    }

    public void SetInfo(FixedHelperData? helper, int attack, int hp)
    {
        // The order matters: SetShowMode does nothing while the lock is set, so it is lifted first
        // and set again afterwards.
        _cycleFixFlag = false;
        SetShowMode(SwitchMode.OnlyComment);
        _cycleFixFlag = true;
        _commentsInfo.SetInfo(helper, attack, hp);
    }

    public void PlayStart()
    {
        // A cycle already running is not started over.
        if (_state == State.ChangeLoop)
            return;
        _state = State.ChangeLoop;
        Begin();
    }

    /// <summary>
    /// The index wraps round: with comment and honor, index 3 gives 3 % 2 = 1, the honor.
    /// </summary>
    public CycleMode GetCycleMode(int index) => _cycleList[index % _cycleList.Length];
    public void ChangeNextCycle() => ShowEntry((_cycleIndex + 1) % _cycleList.Length);

    public void SetCycleMode(CycleMode mode)
    {
        _commentsInfo.Object.Active = mode == CycleMode.Comment;
        _honorPlate.SetActive(mode == CycleMode.Honor);
    }

    protected override void OnFrame()
    {
        if (_state != State.ChangeLoop)
            return;
        // The first change comes after the start time, later ones after the switch time.
        _countTimer -= Time.Delta;
        if (_countTimer > 0)
            return;
        _countTimer = _switchCounterTime;
        // With a single entry the next index is (0 + 1) % 1 = 0, so the same part stays.
        ChangeNextCycle();
    }

    /// <summary>Rows that begin together change together.</summary>
    void Begin()
    {
        // Both timer and entry are reset, so the first entry gets its full start time again.
        _countTimer = _startCounterTime;
        ShowEntry(0);
    }

    void ShowEntry(int index) => SetCycleMode(GetCycleMode(_cycleIndex = index));
}
