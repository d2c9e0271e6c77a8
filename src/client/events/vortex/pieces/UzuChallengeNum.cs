namespace Veylorn;

/// <summary>The player's challenge keys, followed as they come back.</summary>
public sealed class UzuChallengeNum : Component
{
    [Ui] Label _numLabel;

    UzuMasterSchedule? _scheduleData;
    int _restNum, _maxNum;
    bool _initialized;

    public static UzuChallengeNum Create(SceneObject parent) => Resources.Instantiate<UzuChallengeNum>("2D/Prefab/Uzu/UzuChallengeNum", parent)!;

    /// <summary>A new period brings new keys. The server hands them out only with the next entry, so the client counts them itself.</summary>
    public static void RefillFor(int scheduleId, int start)
    {
        if (DataManager.user.player is { } player && player.uzuLastRefilledScheduleId != scheduleId)
            (player.uzu_key, player.uzuLastRefilledScheduleId, player.uzuLastUpdateTime) = (DataManager.Uzu.ResetChallengeNum, scheduleId, start);
    }

    /// <param name="scheduleData">The count stands still outside of it; with none it never does.</param>
    public void Initialize(int restNum, int maxNum, UzuMasterSchedule? scheduleData)
    {
        (_maxNum, _scheduleData, _initialized) = (maxNum, scheduleData, true);
        SetValue(restNum);
    }

    public void SetValue(int restNum) => (_restNum, _numLabel.Text) = (restNum, $"{restNum}".Tinted(WkitFontColorTag.red, restNum >= _maxNum));

    protected override void OnFrame()
    {
        if (_initialized && _scheduleData?.IsScheduling(DataManager.getServerTime()) != false && DataManager.user.player?.challengeKeyNow is { } keys && keys != _restNum)
            SetValue(keys);
    }
}
