namespace Veylorn;

/// <summary>Levels by experience: what each step needs.</summary>
public sealed class LevelInfoParameter
{
    public int[] exp = [];

    public int GetCurrentLevel(int experience) => exp.Length < 2 ? exp.Length : Find(experience).Level;

    /// <summary>How much of the way to the next level is done; 1 at the last.</summary>
    public float GetExpRate(int experience) => exp.Length < 2 ? 1 : Find(experience).Rate;

    (int Level, float Rate) Find(int experience)
    {
        var reached = exp[0];
        for (var level = 1; level < exp.Length; reached += exp[level++])
            if (experience < reached + exp[level])
                return (level, (experience - reached) / (float)exp[level]);
        return (exp.Length, 1);
    }
}
