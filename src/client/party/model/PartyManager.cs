namespace Veylorn;

/// <summary>
/// One screen's working copy of the parties, and its view of the card box. Each party has a list with a record for every
/// card; the n-th record of a role is the n-th slot. Nothing reaches the server before the screen sends <see cref="setForm"/>.
/// </summary>
public sealed partial class PartyManager
{
    public enum PartyType { Normal, Conquest, Tower, OwnHelper, Max }

    /// <summary>What a card is to one party: main or sub member, a character outside it, no character at all, its hero.</summary>
    public enum CharacterType { Party, Sub, None, SP, Hero, Max }

    public enum MemberType { NormalParty, NormalSub, NormalHero, NormalSupport, TowerParty, TowerSub, TowerHero, TowerSupport }
    public enum ComposeType { Base, Resource, Sell, None, Max }
    public enum AutoSelectError { None, LevelMax, NoResource, MAX }

    /// <summary>How many formations a player can save, for quests and for the tower.</summary>
    public const int _maxPartySetNum = 20, _maxTowerPartySetNum = 20;

    static bool _sortWeaponChanged;

    readonly PartyType _partyType;

    /// <summary>The parties as they were stored; edits don't change it.</summary>
    readonly HashSet<(MemberType, long)> _memberDic = [];
    readonly List<MemberData>[]? _memberList;
    readonly List<MemberData> _withoutPartyMemberList = [];
    readonly PartyForm[] _forms = [];
    List<MemberData>[]? _towerPartyMemberList;

    public PartyManager(bool isEventParty) : this(PartyType.Normal) { }

    public PartyManager(PartyType type = PartyType.Normal)
    {
        (_partyType, _supporterBase) = (type, null);
        GetCurLockedCards();
        switch (type)
        {
            case PartyType.OwnHelper:
                MainPartyIdx = -1;
                InitOwnHelper();
                break;
            case PartyType.Tower:
                TowerPartyIdx = DataManager.tower.deck?.towerFormIdx ?? -1;
                _forms = [.. Enumerable.Range(0, _maxTowerPartySetNum).Select(i => DataManager.tower.player?.GetPartyForm(i)?.DeepCopy() ?? new())];
                _towerPartyMemberList = Array.ConvertAll(_forms, form => AddOtherCards(ListMembers(form, MemberType.TowerParty)));
                break;
            default:
                MainPartyIdx = Player.nowFormIdx;
                UzuPartyIdx = daUzu.IsUzuOpen() ? Player.uzuFormIdx : -1;
                _forms = Array.ConvertAll(Player.forms, form => form.DeepCopy());
                _memberList = Array.ConvertAll(_forms, form => AddOtherCards(ListMembers(form, MemberType.NormalParty)));
                break;
        }
    }

    public int MainPartyIdx { get; private set; }

    /// <summary>-1 while the vortex is closed.</summary>
    public int UzuPartyIdx { get; private set; } = -1;

    /// <summary>-1 while no party is chosen for the tower, and in models of other kinds.</summary>
    public int TowerPartyIdx { get; private set; } = -1;

    public int PartyIndex => _partyType == PartyType.Tower ? TowerPartyIdx : MainPartyIdx;
    public List<MemberData>[]? MemberLists => _partyType == PartyType.Tower ? _towerPartyMemberList : _memberList;
    public List<MemberData> MemberList => GetMemberList(PartyIndex);

    static PlayerInfo Player => DataManager.user.player!;
    static CardInfo[] OwnedCards => Player.card ?? [];

    public static void SetSortWeaponChanged() => _sortWeaponChanged = true;
    public static void ResetSortWeaponChanged() => _sortWeaponChanged = false;
    public static bool IsSortWeaponChanged() => _sortWeaponChanged;

    public PartyType GetPartyType() => _partyType;
    public List<MemberData> GetMemberList(int partyIndex) => MemberLists?[Math.Max(0, partyIndex)] ?? _withoutPartyMemberList;
    public int GetTotalCardNum() => MemberList.Count;

    /// <summary>Whether the party leads quests, or in a tower model the tower.</summary>
    public bool IsMainParty(int partyIdx) => _partyType != PartyType.OwnHelper && partyIdx == PartyIndex;

    public bool IsUzuParty(int partyIdx) => partyIdx >= 0 && partyIdx == UzuPartyIdx;

    /// <summary>The main party and the vortex party can't be left without a leader.</summary>
    public bool NeedsLeader(int partyIdx) => _partyType == PartyType.Normal && (IsMainParty(partyIdx) || IsUzuParty(partyIdx));

    /// <returns>Null in place of an empty list.</returns>
    public List<MemberData>? GetPartyMember(int partyIdx) => OrNull(InRole(partyIdx, CharacterType.Party));

    /// <returns>Null in place of an empty list.</returns>
    public List<MemberData>? GetSubMember(int partyIdx) => OrNull(InRole(partyIdx, CharacterType.Sub));

    public int GetPartyMemberNum(int partyIdx) => InRole(partyIdx, CharacterType.Party).Count;
    public int GetSubMemberNum(int partyIdx) => InRole(partyIdx, CharacterType.Sub).Count;
    public MemberData? GetHeroicMember(int partyIdx) => GetMemberList(partyIdx).Find(member => member._type == CharacterType.Hero);
    public int GetHeroicMemberIdx(int partyIdx) => GetMemberList(partyIdx).FindIndex(member => member._type == CharacterType.Hero);
    public MemberData? GetLeaderData() => MemberList.Find(member => member._type == CharacterType.Party);

    /// <summary>Such a party can't fight, and the server would not keep it.</summary>
    public bool HasReservesOnly(int partyIdx) =>
        GetPartyMemberNum(partyIdx) == 0 && (GetSubMemberNum(partyIdx) > 0 || GetHeroicMember(partyIdx) is not null);

    public long[]? GetMainMemberArray(int partyIdx) => Slots(partyIdx, CharacterType.Party, member => member.CardIdx);
    public long[]? GetSubMemberArray(int partyIdx) => Slots(partyIdx, CharacterType.Sub, member => member.CardIdx);
    public long[]? GetSupMainMemberArray(int partyIdx) => Slots(partyIdx, CharacterType.Party, member => member._supporterCardIdx);
    public long[]? GetSupSubMemberArray(int partyIdx) => Slots(partyIdx, CharacterType.Sub, member => member._supporterCardIdx);

    public MemberData? GetMemberDataFromIndex(long cardIdx, int partyIdx) =>
        FindMemberDataIdx(GetMemberList(partyIdx), cardIdx) is >= 0 and var at ? GetMemberList(partyIdx)[at] : null;

    public MemberData? GetMainMemberDataFromIndex(long cardIdx) => GetMemberDataFromIndex(cardIdx, PartyIndex);

    public bool IsMainPartyContainJob(int partyIdx, JOB_TYPE job) =>
        InRole(partyIdx, CharacterType.Party).Exists(member => member.charaParam?.jobtype == job);

    /// <summary>Members and their supporters; the hero is free.</summary>
    public int GetTotalPartyCost(int partyIdx)
    {
        var cost = 0;
        foreach (var member in GetMemberList(partyIdx))
            if (member.IsMember)
                cost += (member.charaParam?.cost ?? 0) + member.SupporterCost;
        return cost;
    }

    /// <returns>0 in the tower, which has no limit.</returns>
    public int GetPartyMaxCost() => _partyType == PartyType.Tower ? 0 : Player.nowMaxCost();

    /// <summary>The best card of each character with a hero skill, released or not.</summary>
    public static Dictionary<CardInfo, HeroicSkillParameter> GetHeroicSkillCharaList()
    {
        var (heroes, skills) = (new Dictionary<CardInfo, HeroicSkillParameter>(), DataManager.heroicSkill);
        foreach (var card in (HasExpansionManager.SavedExpnasionCharaIdList ?? []).Select(daExpansion.GetCardInfo).OfType<CardInfo>())
        {
            var first = card.cacheCharaParameter?.expansion?.FirstOrDefault(entry => entry.IsHeroicSkill())?.GetAbility(0);
            if ((skills.GetActiveHeroicSkill(card) ?? (first is null ? null : skills.get(first.skill_id))) is { } skill)
                heroes.TryAdd(card, skill);
        }
        return heroes;
    }

    public static double ToRoundDown(double val, int digits) => Math.Truncate(val * Math.Pow(10, digits)) / Math.Pow(10, digits);

    static List<MemberData>? OrNull(List<MemberData> list) => list.Count > 0 ? list : null;

    List<MemberData> InRole(int partyIdx, CharacterType role) => GetMemberList(partyIdx).FindAll(member => member._type == role);

    long[]? Slots(int partyIdx, CharacterType role, Func<MemberData, long> value)
    {
        if (partyIdx < 0)
            return null;
        var slots = PartyForm.EmptySlots(role == CharacterType.Party ? PartyForm.MainNum : PartyForm.SubNum);
        foreach (var (i, member) in InRole(partyIdx, role).Take(slots.Length).Index())
            slots[i] = value(member);
        return slots;
    }

    /// <summary>The records of a formation's own cards.</summary>
    /// <param name="indexAs">The first of the four keys under which they are entered in the index; null leaves the index alone.</param>
    List<MemberData> ListMembers(PartyForm form, MemberType? indexAs)
    {
        var list = new List<MemberData>();
        Add(form.mainForm, form.supMainForm, CharacterType.Party, MemberType.NormalParty);
        Add(form.subForm, form.supSubForm, CharacterType.Sub, MemberType.NormalSub);
        if (form.heroForm >= 1 && daExpansion.GetCardInfo(form.heroForm) is { } hero)
        {
            list.Add(new(hero, CharacterType.Hero));
            Index(MemberType.NormalHero, hero.idx);
        }
        return list;

        void Add(long[] cards, long[] supporters, CharacterType role, MemberType key)
        {
            for (var i = 0; i < cards.Length; i++)
                if (cards[i] > 0 && Player.GetCardInfoByIndex(cards[i]) is { } card)
                {
                    list.Add(new(card, role, supporters[i]));
                    Index(key, card.idx);
                    Index(MemberType.NormalSupport, supporters[i]);
                }
        }

        void Index(MemberType key, long cardIdx)
        {
            if (indexAs is { } first)
                _memberDic.Add((first + (int)key, cardIdx));
        }
    }

    List<MemberData> AddOtherCards(List<MemberData> list)
    {
        var placed = list.Select(member => member.CardIdx).ToArray();
        list.EnsureCapacity(OwnedCards.Length);
        foreach (var card in OwnedCards)
            if (!placed.Contains(card.idx) && (_partyType != PartyType.Tower || card.type == CardType.Chara))
                list.Add(new(card, card.type == CardType.Chara ? CharacterType.None : CharacterType.SP));
        return list;
    }

    void InitOwnHelper()
    {
        AddOtherCards(_withoutPartyMemberList);
        if (DataManager.clientData.GetOwnHelperDuo() is { } duo)
            GetMainMemberDataFromIndex(duo.BaseIdx)?.SetSupporter(duo.KizunaIdx);
    }
}
