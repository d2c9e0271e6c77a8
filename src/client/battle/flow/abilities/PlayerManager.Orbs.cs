using System.Numerics;

namespace Veylorn;

// Turns a wish for orbs of some type into orbs that fly from the field into the gauge.
public sealed partial class PlayerManager
{
    /// <summary>What a nature orb adds to the chain rate of the skill that it pays.</summary>
    public const float NatureManaRate = 0.1f;

    static int MajinOrb => ManaIcon.transELEMENT_TYPE_FLAG(ELEMENT_TYPE.MAJIN);

    internal static int OrbOf(JOB_TYPE job) => ManaIcon.transELEMENT_TYPE_FLAG(Constants.GetJobMana(job));
    static int OrbOfAll(int jobs) => (int)Constants.ConvJobFlagToElementFlag(jobs);

    public void GenerateManaTypeUtil(Vector3 manaPos, int jobTypeFlag, int manaType, int manaNum)
    {
        var type = (ManaType)manaType;
        if (type == ManaType.PartyColour)
            GenerateManaBonus(manaPos, manaNum);
        else if (type == ManaType.BoostedJob)
            GenerateJobManasBonus(Arena.Mana, manaNum, manaPos, jobTypeFlag, true);
        else if (type is ManaType.Multi or ManaType.BoostedMulti)
            GenerateMultiManasBonus(Arena.Mana, manaNum, manaPos, jobTypeFlag, type == ManaType.BoostedMulti);
    }

    public void GenerateManaBonus(Vector3 pos, int manaNum)
    {
        if (BattleManager.Get() is { } battle)
            DrawOrbs(Arena.Mana, manaNum, pos, battle.GetActiveManaList(stackalloc ELEMENT_TYPE[(int)ELEMENT_TYPE.MAX], false), false);
    }

    public void GenerateMultiManaBonus(Vector3 pos, IReadOnlyList<int> jobTypeFlagList, bool isBoost) =>
        GenerateMultiManaBonus(pos, DrawJobs(jobTypeFlagList), isBoost);

    public void GenerateMultiManaBonus(Vector3 pos, int jobTypeFlag, bool isBoost) => GenerateMultiManasBonus(Arena.Mana, 1, pos, jobTypeFlag, isBoost);
    public void GenerateJobManaBonus(Vector3 pos, IReadOnlyList<int> jobTypeFlagList, bool isBoost) => GenerateJobManaBonus(pos, DrawJobs(jobTypeFlagList), isBoost);
    public void GenerateJobManaBonus(Vector3 pos, int jobTypeFlag, bool isBoost) => GenerateJobManasBonus(Arena.Mana, 1, pos, jobTypeFlag, isBoost);

    /// <summary>Each orb has the colours of all the jobs.</summary>
    public static void GenerateMultiManasBonus(PanelManaGage? gauge, int num, Vector3 pos, int jobTypeFlag, bool isBoost)
    {
        if (OrbOfAll(jobTypeFlag) is not 0 and var orb)
            for (var i = 0; i < num; i++)
                gauge?.ProduceManaFromField(orb, pos, isBoost);
    }

    /// <summary>Each orb has the colour of one of the jobs.</summary>
    public static void GenerateJobManasBonus(PanelManaGage? gauge, int num, Vector3 pos, int jobTypeFlag, bool isBoost) =>
        DrawOrbs(gauge, num, pos, Constants.ConvJobFlagToElementArray(stackalloc ELEMENT_TYPE[(int)JOB_TYPE.MAX], jobTypeFlag), isBoost);

    /// <summary>The same, for those of the jobs that are on the field.</summary>
    public static void GenerateJobManasBonusCheckPlayer(PanelManaGage? gauge, int num, Vector3 pos, int jobTypeFlag, bool isBoost) =>
        GenerateJobManasBonus(gauge, num, pos, jobTypeFlag & (BattleManager.Get()?.GetActiveJobFlag(false) ?? 0), isBoost);

    static int DrawJobs(IReadOnlyList<int> sets) => sets.Count == 0 ? 0 : sets[Rng.Range(0, sets.Count)];

    static void DrawOrbs(PanelManaGage? gauge, int num, Vector3 pos, ReadOnlySpan<ELEMENT_TYPE> colours, bool isBoost)
    {
        for (var i = 0; i < num && !colours.IsEmpty; i++)
            gauge?.ProduceManaFromField(ManaIcon.transELEMENT_TYPE_FLAG(colours[Rng.Range(0, colours.Length)]), pos, isBoost);
    }
}
