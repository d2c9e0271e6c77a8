namespace Veylorn;

/// <summary>One formation: card indices of four main and two sub members, a supporter for each, and a hero. -1 is an empty slot.</summary>
public sealed class PartyForm
{
    public const int MainNum = 4, SubNum = 2;

    /// <summary>The first slot is the leader's.</summary>
    public long[] mainForm = EmptySlots(MainNum);
    public long[] subForm = EmptySlots(SubNum);
    public long[] supMainForm = EmptySlots(MainNum);
    public long[] supSubForm = EmptySlots(SubNum);
    /// <summary>The hero's character id; below 1 none.</summary>
    public int heroForm;

    public bool isEnable => mainForm[0] != -1;

    public static long[] EmptySlots(int num)
    {
        var slots = new long[num];
        Array.Fill(slots, -1);
        return slots;
    }

    /// <summary>As many formations as a player can save.</summary>
    public static PartyForm[] CreateSet()
    {
        var forms = new PartyForm[PartyManager._maxPartySetNum];
        for (var i = 0; i < forms.Length; i++)
            forms[i] = new PartyForm();
        return forms;
    }

    public void Clear()
    {
        mainForm = EmptySlots(MainNum);
        subForm = EmptySlots(SubNum);
        supMainForm = EmptySlots(MainNum);
        supSubForm = EmptySlots(SubNum);
        heroForm = -1;
    }

    /// <summary>Copies each list as far as it goes; an absent one leaves its slots as they are.</summary>
    public void SetSlots(long[]? main, long[]? sub, long[]? supMain, long[]? supSub, int hero)
    {
        Copy(main, mainForm);
        Copy(sub, subForm);
        Copy(supMain, supMainForm);
        Copy(supSub, supSubForm);
        heroForm = hero;

        static void Copy(long[]? from, long[] to) => from.AsSpan(0, Math.Min(from?.Length ?? 0, to.Length)).CopyTo(to);
    }

    /// <summary>The members whose cards the player still owns, each with the supporter of its slot.</summary>
    public IEnumerable<(CardInfo Card, long Supporter)> GetMembers()
    {
        var player = DataManager.user.player;
        foreach (var (index, supporter) in mainForm.Zip(supMainForm).Concat(subForm.Zip(supSubForm)))
            if (index != -1 && player?.GetCardInfoByIndex(index) is { } card)
                yield return (card, supporter);
    }

    /// <summary>Card and supporter indices side by side; the hero's card, or -1, comes last.</summary>
    public (long[] Cards, long[] Supporters) GetMembersAndHero()
    {
        var members = GetMembers().ToArray();
        var hero = heroForm > 0 ? daExpansion.GetCardInfo(heroForm)?.idx ?? -1 : -1;
        return ([.. members.Select(m => m.Card.idx), hero], [.. members.Select(m => m.Supporter), 0]);
    }

    public PartyForm DeepCopy()
    {
        var copy = new PartyForm();
        copy.SetSlots(mainForm, subForm, supMainForm, supSubForm, heroForm >= 1 ? heroForm : -1);
        return copy;
    }
}
