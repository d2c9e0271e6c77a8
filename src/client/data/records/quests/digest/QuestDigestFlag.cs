namespace Veylorn;

/// <summary>The conditions under which a quest opens.</summary>
public sealed class QuestDigestFlag
{
    public QDFlagChara[]? chara;
    public QDFlagQuest[]? quest;
    public QDFlagTime? time;
    /// <summary>Event points needed before the quest opens; below 1 none.</summary>
    public long senkoupt;

    public bool IsOpenedByTime(int checkTime) => time is not null && time.start < checkTime;

    public bool IsOpenedByQuest() =>
        quest is null || quest.All(q => DataManager.quest.IsFinishedQuest(DataManager.quest.findDigest(q?.qid ?? 0)));

    public bool IsOpendBySenkouPt(long curPt) => senkoupt < 1 || curPt >= senkoupt;

    /// <summary>A copy with a period of its own.</summary>
    public QuestDigestFlag DeepCopy()
    {
        var copy = (QuestDigestFlag)MemberwiseClone();
        copy.time = time?.DeepCopy();
        return copy;
    }
}

public sealed class QDFlagChara
{
    public int cid;
    public int lv;
}

public sealed class QDFlagQuest
{
    public int type;
    public int qid;
}

/// <summary>A quest's period, from <see cref="start"/> up to but not including <see cref="end"/>.</summary>
public sealed class QDFlagTime
{
    public int start;
    public int end;
    public int disp_start;

    public bool IsEndless() => end < 0;

    /// <summary>Neither bound is set: no period at all.</summary>
    public bool IsUnlimited => start <= 0 && end <= 0;

    public bool Contains(int now) => start <= now && IsBeforeEnd(now);

    public bool IsBeforeEnd(int now) => now < end || IsEndless();

    public QDFlagTime DeepCopy() => (QDFlagTime)MemberwiseClone();
}
