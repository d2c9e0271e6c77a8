namespace Veylorn.Server;

/// <summary>The player's teacher and students.</summary>
public sealed class Bonds
{
    public Bond? teacher;
    public List<Bond> students = [];

    /// <summary>The days up to which the partners have lived, on which the students were last cheered, and on which the teacher was last called.</summary>
    public int day, rewardDay, callDay;

    /// <summary>Ranks for which the teacher has not been thanked.</summary>
    public List<int> owedThanks = [];

    /// <summary>Who was the last teacher takes no new application.</summary>
    public int formerTeacher;

    /// <summary>The ranks at which students left.</summary>
    public SortedDictionary<int, int> formerStudents = [];

    public List<int> established = [], reset = [];
    public List<Letter> thanks = [], cheers = [];
    public bool isLeftByTeacher;
}

/// <summary>The player's bond with one of the server's people.</summary>
public sealed class Bond
{
    public int uid;

    /// <summary>The day on which it began.</summary>
    public int since;

    /// <summary>The student's rank, whoever of the two that is.</summary>
    public int lv;

    /// <summary>When the student last fought, and the teacher last cheered.</summary>
    public int fought, cheered;

    /// <summary>The student's battles since the last cheer.</summary>
    public int succeeded, failed;
}

/// <summary>Words, and perhaps a present, that wait for the next login.</summary>
public sealed record Letter(int uid, string[] texts, ItemRef? item, bool isGraduation = false);

public sealed partial class Player
{
    public Bonds bonds = new();
}

public sealed partial class Profile
{
    public bool accept_disciple, only_friend_disciple;
}
