namespace Veylorn.Server;

/// <summary>What the server reads of a row of "sortieinfo".</summary>
public sealed class SortieTheme
{
    public int reward_cid, stamina;
}

/// <summary>The sortie's numbers, from "play/sortie".</summary>
public sealed class SortieRules
{
    public sealed class Prize
    {
        /// <summary>From this grade on a box may hold it.</summary>
        public int grade;
        public ItemRef item = new();
    }

    const int Grades = 15, RoundedTo = 100;

    /// <summary>For each day.</summary>
    public int plays;
    /// <summary>The damage of the second grade, and by how many percent each further one lies higher.</summary>
    public int first_border, border_growth;
    /// <summary>Reaching this grade brings the week's character.</summary>
    public int chara_grade;
    /// <summary>The best one last.</summary>
    public Prize[] prizes = [];
    public int recruit_quest = -1;
    public int[] recruits = [];

    public int BorderOf(int grade) => grade < 2 ? 0 : (int)Math.Round(first_border * Math.Pow(1 + border_growth / 100.0, grade - 2) / RoundedTo) * RoundedTo;

    public int GradeOf(int damage) => Enumerable.Range(1, Grades).Last(grade => BorderOf(grade) <= damage);
}

/// <summary>A player's record of one week, and the plays of one day.</summary>
public sealed class SortieState
{
    public int week, best, day, plays;
    public bool isPlayed;
}

public sealed partial class GameWorld
{
    public SortieTheme[] SortieThemes => field ??= [.. Rows<SortieTheme>("sortieinfo", "sortie_info")];
    public SortieRules Sortie => field ??= PlayOr<SortieRules>("sortie", new());
}

public sealed partial class Player
{
    public SortieState sortie = new();
    public bool hasRecruits;
}
