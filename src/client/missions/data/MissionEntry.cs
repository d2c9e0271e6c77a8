namespace Veylorn;

/// <summary>What missions of all kinds have in common: a task, how far the player is with it, and its reward.</summary>
public abstract class MissionEntry
{
    public int id;
    public string title = "";
    public int max_num, cur_num;

    /// <summary>Server times; 0 for open. The end second no longer belongs to it.</summary>
    public int start_time, end_time;

    public ItemDetail? reward;
    public string help = "";

    /// <summary>Shown beside the title.</summary>
    public string sub_id = "";

    public daMission.MissionStatus status;

    public bool IsRunning => status == daMission.MissionStatus.Challenge;
    public bool IsCleared => status == daMission.MissionStatus.Cleared;
    public bool IsReceived => status == daMission.MissionStatus.GotReward;

    protected T Copy<T>() where T : MissionEntry
    {
        var copy = (T)MemberwiseClone();
        copy.reward = reward?.DeepCopy();
        return copy;
    }
}
