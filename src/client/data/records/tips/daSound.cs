namespace Veylorn;

/// <summary>The sounds whose licence ends.</summary>
public sealed class daSound
{
    public ExSoundData[]? masterData { get; private set; }

    public void InitMasterData(object? list) => masterData = Json.ToRecords<ExSoundData>(list);

    public void ClearMaster() => masterData = null;

    // A battle asks in every step, so no closure is made here.
    public ExSoundData? GetSoundDeadline(ExSoundData.SoundType type, string name)
    {
        if (masterData is not null && type is >= ExSoundData.SoundType.BGM and < ExSoundData.SoundType.Max)
            foreach (var sound in masterData)
                if (sound?.type == (int)type && sound.target == name)
                    return sound;
        return null;
    }

    public ExSoundData? GetBGMDeadlineData(string name) => GetSoundDeadline(ExSoundData.SoundType.BGM, name);

    public ExSoundData? GetSEDeadlineData(string name) => GetSoundDeadline(ExSoundData.SoundType.SE, name);

    public ExSoundData? GetBtlBGMDeadlineData(string name) => GetSoundDeadline(ExSoundData.SoundType.BattleBGM, name);

    public bool IsExistDeadline(ExSoundData.SoundType type, string name) => GetSoundDeadline(type, name) is not null;

    public bool IsUsableSound(ExSoundData.SoundType type, string name) => IsUsableSound(GetSoundDeadline(type, name));

    public static bool IsUsableSound(ExSoundData? data) =>
        data is null || data.limit <= 0 || data.limit >= DataManager.getServerTime();

    public static bool DispSoundDeadline(ExSoundData? data) => data?.start > 0 && data.start <= DataManager.getServerTime();

    public static string GetDeadlineTxt(ExSoundData? data)
    {
        if (data is null)
            return "";
        var day = DataManager.getDateTime(data.limit);
        return $"{day.Year}年{day.Month}月{day.Day}日";
    }
}

/// <summary>Until when a sound may be used, and what is played instead afterwards.</summary>
public sealed class ExSoundData
{
    public enum SoundType { BGM = 1, SE, BattleBGM, Max }

    public int type;
    /// <summary>From when on the deadline is shown.</summary>
    public int start;
    /// <summary>The last second of use; 0 or less for none.</summary>
    public int limit;
    public string target = "", change = "";
}
