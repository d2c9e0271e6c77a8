namespace Veylorn;

/// <summary>How often the copy of a party member uses the skill that it has copied: the dearer the skill or the card, the rarer.</summary>
static class MimicSkillTimes
{
    /// <summary>Copies of cheaper cards use no skill.</summary>
    const int LeastCardCost = 12;

    /// <param name="row">The mimic's own row, which names a rule for each kind of skill or job.</param>
    /// <returns>Seconds before the first use and between later ones; 0 for none.</returns>
    public static (float First, float Later) Draw(BattleParam original, skillParameter? row)
    {
        if (original._CharaParameter is not { cost: 0 or >= LeastCardCost } card)
            return (0, 0);
        var squared = original.skillCost * original.skillCost;
        return RuleOf(original, row) switch
        {
            1 => (0, Spread() + squared + 3),
            2 => (BySkill() / 2, BySkill()),
            3 => (BySkill() / 2, BySkill() / 2),
            4 => (BySkill() / 3, 0),
            5 => (Rng.Range(0.5f, 1), 0),
            6 => (Rng.Range(1f, 2), Rng.Range(2f, 4)),
            20 => (0, ByCard()),
            21 => (0, ByCard() / 2),
            22 => (0, AgainstCard()),
            23 => (0, AgainstCard() / 2),
            99 => (0, 0),
            _ => (0, BySkill()),
        };

        static int Spread() => Rng.Range(0, 7);
        int BySkill() => Spread() + squared + 7;
        int ByCard() => Spread() + card.cost / 2 + 5;
        int AgainstCard() => Math.Max(30 - card.cost, 4) + Spread() - 3;
    }

    static int RuleOf(BattleParam original, skillParameter? row)
    {
        if (row is null)
            return 0;
        if (row.param2 == 0)
            return (int)(original.jobType switch { JOB_TYPE.ARCHERY or JOB_TYPE.WIZARD => row.param4, JOB_TYPE.HEALER => row.param5, _ => row.param3 });
        return KindOf(original) is not { } kind ? 0 : (int)(Constants.isSkillHeal(kind) ? row.param5 : Constants.isSkillAttack(kind) ? row.param3 : row.param4);
    }

    static SKILL_TYPE? KindOf(BattleParam original)
    {
        if (bhExAttack.think_attack(original, original._listPattern, original.skillCost, true, false, false, false, false) is not { } pattern)
            return original.atvSkillID;
        foreach (var step in pattern.getListBattleBossSkill())
            if ((SKILL_TYPE)step.skillid0 != SKILL_TYPE.PCOMMAND)
                return (SKILL_TYPE)step.skillid0;
        return null;
    }
}
