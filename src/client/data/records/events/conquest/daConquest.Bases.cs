namespace Veylorn;

// The enemy bases of the current step.
public sealed partial class daConquest
{
    /// <summary>The base list is shown.</summary>
    public bool listEnable;

    ConquestParam[] Bases => conquestEventList ?? [];

    public bool active => Bases.Length > 0;
    public int CurrentPartyIdx => execCurrent?.deck_id ?? 0;

    public ConquestParam? findConquestParam(int id) => Array.Find(Bases, target => target.base_id == id);

    public void execConquestTarget(ConquestParam target, int full) =>
        (execCurrent, fullAttack, bravery) = (target, full, isbraveryTime ? 1 : 0);

    /// <summary>Some base is under attack by this party.</summary>
    public bool isExpeditionParty(int idx) => idx >= 0 && Bases.Any(target => target.deck_id == idx);

    /// <summary>Another base than the target is.</summary>
    public bool isExpeditionOtherField(int idx) =>
        execCurrent is not null && Bases.Any(target => target.base_id != execCurrent.base_id && target.deck_id == idx);

    public bool isBossBatlte() => Bases.Any(target => target.formidable_flag);
    public bool isRareBatlte() => Bases.Any(target => target.rare);
    public int getRareBatlteNum() => Bases.Count(target => target.rare);
    public bool isRareBatlteOnly() => Bases.Any(target => target.rare && target.status != 4);

    // As long as no list has come, nothing is over.
    public bool isAllEnd() => conquestEventList?.All(target => target.turn_end) ?? false;
    public bool isAllNotEnd() => conquestEventList?.All(target => !target.turn_end) ?? false;
    public bool isTurnEnd() => isAllEnd() && data is { trying: true };
    public int getNotClearNum() => Bases.Count(target => !target.isCleared);
    public bool isAllClear() => conquestEventList?.All(target => target.isCleared) ?? false;

    /// <summary>With all bases cleared, the parties come home and the next step is to be announced.</summary>
    public void Dawn()
    {
        if (!isAllClear())
            return;
        foreach (var target in Bases)
            target.deck_id = -1;
        newExpedition = true;
    }

    /// <summary>Opens or closes the list; one that still has bases stays open. Tells whether anything changed.</summary>
    public bool changeOpenFlag(bool isOpen)
    {
        if (!isOpen && active)
            return false;
        if (!isOpen)
            conquestEventList = null;
        var isChanged = listEnable != isOpen;
        listEnable = isOpen;
        return isChanged;
    }
}
