using System.Numerics;
using static Veylorn.ELEMENT_TYPE;

namespace Veylorn;

// How orbs come and how they are lost. Elements are flag words; places are in the world of the interface's camera.
public sealed partial class PanelManaGage
{
    const int SpecialMask = ScrapBit | 1 << (int)TENMA | 1 << (int)MAJIN | 1 << (int)NATURE, BreakingDamage = 3;

    int _manaDamage;

    static bool HasMajin => Arena.Units(eCharaType.PLAYER).Exists(static unit => unit && unit.IsAlive && unit.isMajin);

    public bool ProduceMana(int typeFlag, bool isBoost = false) => AddMana(typeFlag, _defaultPos, false, isBoost, false);
    public bool ProduceManaForce(int typeFlag, bool isBoost) => AddMana(typeFlag, _defaultPos, false, isBoost, true);
    public bool ProduceManaFromField(int typeFlag, Vector3 worldPos, bool isBoost = false) => AddMana(typeFlag, Hud.ToGui(worldPos), true, isBoost, false);
    public bool ProduceManaFromGUI(int typeFlag, Vector3 guiPos, bool isBoost, bool isRemove) => AddMana(typeFlag, guiPos, true, isBoost, isRemove);

    public bool ProduceManaFromGUI(int typeFlag, Vector3 guiPos, bool bForce, bool isBoost, bool isRemove) =>
        bForce ? AddManaForce(typeFlag, guiPos, true, isBoost) : AddMana(typeFlag, guiPos, true, isBoost, isRemove);

    public bool ProduceRandomMana(int num) => ProduceRandomMana(num, _defaultPos);
    public bool ProduceRandomManaFromField(int num, Vector3 worldPos, bool animation) => ProduceRandomMana(num, Hud.ToGui(worldPos), animation);

    /// <summary>Each job on the field has the same chance, however many units it has.</summary>
    public bool ProduceRandomMana(int num, Vector3 guiPos, bool animation = false)
    {
        var jobs = BattleManager.Get()?.GetActiveJobFlag(false) ?? 0;
        Span<int> colors = stackalloc int[Jobs];
        var count = 0;
        for (var job = 0; job < Jobs; job++)
            if ((jobs >> job & 1) != 0)
                colors[count++] = 1 << (int)Constants.GetJobMana((JOB_TYPE)job);
        var added = false;
        for (var i = 0; i < num && count > 0; i++)
            added |= AddMana(colors[Rng.Range(0, count)], guiPos, animation, false, false);
        return added;
    }

    /// <param name="removeFlg">A special or boosted orb may push a lesser one out of a full gauge.</param>
    /// <returns>False for a full gauge, and for an orb that nobody on the field could use.</returns>
    public bool AddMana(int typeFlag, Vector3 guiPos, bool animate, bool isBoost, bool removeFlg)
    {
        var isPlain = (typeFlag & SpecialMask) == 0;
        if (IsFull)
        {
            if (!removeFlg || isPlain && !isBoost)
                return false;
            var least = _manaList.MinBy(CalcManaPriority)!;
            if (CalcManaPriority(least) >= CalcManaPriority(typeFlag, isBoost))
                return false;
            TakeOut(_manaList.IndexOf(least)).Erase2();
        }
        if (isPlain && (typeFlag & ActiveColors(withBench: false)) == 0 || ManaIcon.checkElementType(typeFlag, MAJIN) && !HasMajin)
            return false;
        return AddManaForce(typeFlag, guiPos, animate, isBoost);
    }

    /// <summary>Asks nothing; in a full gauge the oldest makes room.</summary>
    public bool AddManaForce(int typeFlag, Vector3 guiPos, bool animate, bool isBoost)
    {
        if (IsFull)
            TakeOut(0).Erase2();
        Unsort(_manaList.Count);
        _manaList.Add(makeIcon(typeFlag, guiPos, animate, isBoost));
        ManaAddUpdate(typeFlag);
        return true;
    }

    /// <summary>An orb that is not in the gauge yet.</summary>
    public ManaIcon makeIcon(int typeFlag, Vector3 guiPos, bool animate, bool isBoost)
    {
        var orb = Templates.Create<ManaIcon>("Battle/jem_b_1", _nullManaIcon)!;
        orb.Object.Position = guiPos with { Z = DefaultZ };
        orb.Initialize(typeFlag, animate, isBoost);
        return orb;
    }

    static void ManaAddUpdate(int typeFlag)
    {
        PlayerManager.Get()?.checkAbilityManaPower(typeFlag);
        if (typeFlag is not (ScrapBit or 1 << (int)TENMA or 1 << (int)NATURE))
            BattleManager.Get()?.Mission_incManaSum();
    }

    static int CalcManaPriority(ManaIcon orb) => CalcManaPriority(orb._ManasFlag, orb.IsBoostMana());

    static int CalcManaPriority(int flag, bool isBoost)
    {
        return ManaIcon.countELEMENT_TYPE_FLAG(flag) + (isBoost ? 10 : 0) + Worth(TENMA, 100) + Worth(NATURE, 110) + Worth(SCRAP, 999);

        int Worth(ELEMENT_TYPE type, int worth) => ManaIcon.checkElementType(flag, type) ? worth : 0;
    }

    static int ActiveColors(bool withBench)
    {
        var colors = 0;
        if (BattleManager.Get() is { } battle)
            foreach (var color in battle.GetActiveManaList(stackalloc ELEMENT_TYPE[(int)MAX], withBench))
                colors |= 1 << (int)color;
        return colors;
    }

    /// <summary>Orbs of a single colour go first.</summary>
    public void breakMana(ELEMENT_TYPE type, int num)
    {
        foreach (var orb in _manaList.Where(orb => orb.isElementType(type)).OrderBy(static orb => orb.getManaFlagNum()).Take(num).ToArray())
            TakeOut(_manaList.IndexOf(orb)).Erase2();
    }

    /// <summary>Blows add up until they break the oldest orb.</summary>
    public void addManaDamage(int damage)
    {
        var breaks = (_manaDamage += damage) >= BreakingDamage;
        if (breaks)
            clearManaDamage();
        breaks &= _manaList.Count > 0;
        if (breaks)
            TakeOut(0).Erase2();
        SoundManager.GetSePlayer().PlaySE(breaks ? "SE_DAMAGE_01" : "SE_GUARD", pitch: 1.5f);
    }

    public void clearManaDamage() => _manaDamage = 0;
    public void RemoveScrapMana() => DestroyAll(static orb => orb.isElementType(SCRAP));

    public void ConvertScrapManaElementFlag(int typeFlag, CharaBehavior unit, Vector3 guiPos, bool isBoost)
    {
        var scrap = _manaList.FindIndex(static orb => orb.isElementType(SCRAP));
        if (scrap < 0)
            return;
        TakeOut(scrap).MoveToChara(unit);
        AddMana(typeFlag, guiPos, true, isBoost, false);
    }

    /// <summary>For a party that begins anew: drops what nobody on the field can use.</summary>
    public void RefreshManaList()
    {
        KeepOnly(ActiveColors(withBench: false));
        if (!Arena.Units(eCharaType.PLAYER).Exists(static unit => unit is { _isActive: true, IsAlive: true, isMajin: true }))
            DestroyAll(static orb => orb.isElementType(MAJIN));
    }

    /// <summary>After a unit of that element has fallen, drops what nobody can use, the reserve included.</summary>
    public void RefreshManaList(ELEMENT_TYPE type)
    {
        var allowed = ActiveColors(withBench: true) | SpecialMask;
        if (type == MAJIN && !HasMajin)
            DestroyAll(static orb => orb.isElementType(MAJIN));
        else if (!ManaIcon.checkElementType(allowed, type))
            KeepOnly(allowed);
    }

    void KeepOnly(int elements) => DestroyAll(orb => (orb._ManasFlag & elements) == 0);

    void DestroyAll(Predicate<ManaIcon> goes)
    {
        for (var i = _manaList.Count - 1; i >= 0; i--)
            if (goes(_manaList[i]))
                TakeOut(i).DestroyIcon();
    }
}
