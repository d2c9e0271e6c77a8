using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>Forms a party slot by slot. Each choice sees the cost that the earlier ones have left.</summary>
public sealed class AutoFormPartyManager(PartyManager model, AutoFormFilter filter, int partyIndex)
{
    const int DefaultBorder1 = 16, DefaultBorder2 = 12, AnyRarity = 5;

    /// <summary>Cards of this cost are preferred to stronger cheap ones.</summary>
    const int GreatCost = 20;

    static AutoPartyOption? Option => DataManager.gameinfo.party_opt;
    static SortType SortKey => Option?.type switch { 2 => SortType.ATK, 3 => SortType.HP, _ => SortType.Total_Evaluation };

    int CostLeft => model.GetPartyMaxCost() - model.GetTotalPartyCost(partyIndex);

    /// <summary>Replaces the party and drops its hero.</summary>
    /// <returns>False when nobody was found for a main slot; the party is then as it was.</returns>
    public bool Form(bool withSupporters)
    {
        var before = model.GetFormation(partyIndex);
        model.SetChangeTarget(null);
        model.SetFormation(partyIndex, new());
        for (var i = 0; i < PartyForm.MainNum; i++)
            model.PlaceMember(partyIndex, new(null, CharacterType.Party), ElectMainMember(i));
        if (model.GetPartyMemberNum(partyIndex) == 0)
        {
            model.SetFormation(partyIndex, before);
            return false;
        }
        for (var i = 0; i < PartyForm.SubNum; i++)
            model.PlaceMember(partyIndex, new(null, CharacterType.Sub), ElectSubMember());
        if (withSupporters)
            foreach (var member in model.GetPartyMember(partyIndex)!.Concat(model.GetSubMember(partyIndex) ?? []))
                member.SetSupporter(ElectSupporterMember(member)?.CardIdx ?? -1);
        return true;
    }

    /// <summary>The middle slots save cost for those after them, and the last one goes to a healer if there is none yet.</summary>
    public MemberData? ElectMainMember(int index)
    {
        var candidates = Candidates();
        return index switch
        {
            0 => GetBasicRulesMember(candidates),
            1 or 2 when RarityLimit(CostLeft / (PartyForm.MainNum - index)) is var limit =>
                GetBasicRulesMember(candidates.FindAll(member => member.GetRarity() <= limit)),
            3 when model.IsMainPartyContainJob(partyIndex, JOB_TYPE.HEALER) => GetBasicRulesMember(candidates),
            3 => GetBasicRulesMember(candidates.FindAll(member => member.charaParam!.jobtype == JOB_TYPE.HEALER)) ?? GetBasicRulesMember(candidates),
            _ => null,
        };
    }

    /// <summary>Somebody who helps from the reserve, if there is one.</summary>
    public MemberData? ElectSubMember()
    {
        var candidates = Candidates();
        return candidates.Find(member => member.cardInfo!.IsHavingAbility(skillParameter.eSkillFilterType.BackUp, isWeaponAbilityIncluded: true))
            ?? candidates.FirstOrDefault();
    }

    /// <summary>Somebody of the member's own job, if there is one.</summary>
    public MemberData? ElectSupporterMember(MemberData baseMember)
    {
        SetSupportTarget(baseMember);
        return GetBasicSupporterMember(FilterType.UsableKizuna, FilterType.SameJob) ?? GetBasicSupporterMember(FilterType.UsableKizuna);
    }

    MemberData? GetBasicSupporterMember(params FilterType[] filters)
    {
        var costLeft = CostLeft;
        return model.GetSupporterList(new(SortKey) { Filters = [.. filters.Select(type => (int)type)] }, partyIndex)
            .Find(member => member.cardInfo!.lv >= _supporterReqLv && member.charaParam?.sup_cost <= costLeft && !IsAlreadyExistInParty(member.CharaId));
    }

    static int RarityLimit(int costForEach) =>
        costForEach >= (Option?.cost_border1 ?? DefaultBorder1) ? AnyRarity : costForEach >= (Option?.cost_border2 ?? DefaultBorder2) ? 4 : 3;

    static MemberData? GetBasicRulesMember(List<MemberData> candidates)
    {
        var great = candidates.FindAll(member => member.charaParam!.cost >= GreatCost);
        return great.Find(member => BattleParam.IsCharaSympathySkill(member.charaParam!, BOSS_PATTERN_FLAG.SYMPATHY_FLAG))
            ?? great.Find(member => member.cardInfo!.HasSuperSkill(withWeapon: false) || member.charaParam!.HasUnionOrderSkill())
            ?? great.FirstOrDefault()
            ?? candidates.FirstOrDefault();
    }

    /// <summary>All who pass the filter, fit the cost and are not in the party yet; the best first.</summary>
    List<MemberData> Candidates()
    {
        var query = new CardQuery(SortKey)
        {
            Filters = filter.ConvertToCommonInBasic(), Homes = filter.HomeFilterList, IsBattleHomeIncluded = filter.IsBattleHomeIncluded,
        };
        var costLeft = CostLeft;
        var placed = model.GetMemberList(partyIndex).Where(member => member.IsMember).SelectMany(member => new[] { member.CharaId, member._supporterCharaId }).ToList();
        return model.GetPartySelectMember(partyIndex, query).FindAll(member => member.charaParam?.cost <= costLeft && !placed.Contains(member.CharaId));
    }

    bool IsAlreadyExistInParty(int charaId) =>
        model.IsExistInParty(partyIndex, charaId, sameVerOnly: true) || model.IsExistSameCharaInSupporter(partyIndex, charaId, sameVerOnly: true);
}
