using System.Numerics;

namespace Veylorn;

/// <summary>The way between two places of an area, with the quest that is played along it.</summary>
public sealed class daRouteInfo
{
    const int NoQuest = -1;

    public int areaId;
    public int from, to;
    public int battleBg;

    int _currentQuest = NoQuest;
    RouteStepType[]? _stepType;

    public QuestType questType { get; private set; } = QuestType.None;

    public bool events => _currentQuest >= 0;
    public bool notifications => events && questType is QuestType.Chara or QuestType.Campaign or QuestType.Side;
    public int steps => events ? _stepType?.Length ?? 0 : 0;
    public int stepNow => getQuest()?.stepCurrent ?? 0;

    public bool enable => Area?.getPlace(from) is { enable: true } && Area.getPlace(to) is { enable: true };

    daAreaInfo? Area => DataManager.map.getAreaInfo(areaId);

    public void clearQuestCurrent() => (questType, _currentQuest) = (QuestType.None, NoQuest);

    /// <summary>Of two quests of one type the lower id stays, of two types the one set last.</summary>
    public void setQuest(int questID)
    {
        if (DataManager.quest.findDigest(questID) is not { } quest || questID == _currentQuest)
            return;
        if (!events || quest.type != questType || questID < _currentQuest)
            applyQuestInfo(questID);
    }

    public void applyQuestInfo(int nextQuestID)
    {
        _currentQuest = nextQuestID;
        questType = DataManager.quest.getType(nextQuestID);
        _stepType = DataManager.quest.findDigest(nextQuestID) is { } quest ? StepsOf(quest) : null;
    }

    public QuestDigest? getQuest() => events ? DataManager.quest.getDigestProgress(_currentQuest) : null;

    public RouteStepType getStepType(int idx)
    {
        if (_stepType is null)
            return RouteStepType.None;
        if ((uint)idx < (uint)_stepType.Length)
            return _stepType[idx];
        DebugUtils.AssertionFailed("Index out of range");
        return RouteStepType.None;
    }

    /// <summary>The path on the area map; its rotation is in degrees, from -90 up to 270.</summary>
    public void getPathInfo(out Vector3 from, out Vector3 to, out float dist, out float rot)
    {
        (from, to, dist, rot) = (default, default, 0, 0);
        if (Area?.getPlace(this.from) is not { } start || Area.getPlace(this.to) is not { } end)
            return;
        (from, to) = (start.getPos(), end.getPos());
        dist = Vector3.Distance(from, to);
        rot = float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, MathF.Abs(to.X - from.X)));
        if (to.X < from.X)
            rot = 180 - rot;
    }

    public void debugInfo() { }

    /// <summary>The chapters in order, each treasure after the chapter it names.</summary>
    static RouteStepType[] StepsOf(QuestDigest quest)
    {
        var chapters = quest.chapter_list ?? [];
        var treasures = quest.route_treasure ?? [];
        DebugUtils.Assert(chapters.Length + treasures.Length > 0, $"ルート上にクエスト/宝が何もないですよ ID:{quest.quest_id}");
        var steps = new List<RouteStepType>();
        for (var i = 0; i < chapters.Length; i++)
        {
            steps.Add(chapters[i] == 0 ? RouteStepType.Battle : RouteStepType.Chapter);
            if (treasures.ElementAtOrDefault(steps.Count - 1 - i)?.pre == i)
                steps.Add(RouteStepType.Treasure);
        }
        // Treasures that name no chapter leave plain steps at the end.
        while (steps.Count < chapters.Length + treasures.Length)
            steps.Add(RouteStepType.Chapter);
        return [.. steps];
    }
}

public enum RouteStepType { None = -1, Chapter, Battle, Treasure }
