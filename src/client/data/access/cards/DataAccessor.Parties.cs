using static Veylorn.DataManager;

namespace Veylorn;

// Formations on their way to the server, together with the locks and weapons that were changed beside them.
public sealed partial class DataAccessor
{
    /// <param name="mainIdx">The formation in use.</param>
    /// <param name="uzuIdx">The formation for the vortex, or -1; <paramref name="uzuCharaIdx"/> is its leader.</param>
    /// <param name="forms">All formations; only the two above and those that differ from the held ones are sent.</param>
    /// <param name="changeWeaponInfo">The weapons to take up, as the party's manager writes them.</param>
    public void setParties(Action<DP_RESULT> callback, int mainIdx, int uzuIdx, long uzuCharaIdx, IReadOnlyList<PartyForm> forms,
        long[]? lockCards, long[]? unlockCards, string? changeWeaponInfo, bool isConquest)
    {
        if (SequenceManager.IsTutorial())
        {
            Send($"/tutorial?tid={user.player!.tutorial}", callback, mode: DispatchMode.Always);
            return;
        }
        var path = isConquest ? (ApiPath)$"/subjugation/parties" : $"/user/parties?pt={mainIdx}";
        if (!isConquest && uzuIdx >= 0)
            path.With("upt", uzuIdx).With("uidx", uzuCharaIdx);
        SaveParties(path, callback, forms, isConquest ? conquest.GetPartyForm : user.player!.GetPartyForm, [mainIdx, uzuIdx], lockCards, unlockCards, changeWeaponInfo);
    }

    /// <param name="towerLeaderIdx">The formation for the tower; <paramref name="towerCharaIdx"/> is its leader.</param>
    public void setTowerParties(Action<DP_RESULT> callback, IReadOnlyList<PartyForm> forms, long[]? lockCards, long[]? unlockCards,
        string? changeWeaponInfo, int towerLeaderIdx, long towerCharaIdx) =>
        SaveParties($"/tower/parties?tpt={towerLeaderIdx}&tidx={towerCharaIdx}", callback, forms, index => tower.player?.GetPartyForm(index),
            [towerLeaderIdx], lockCards, unlockCards, changeWeaponInfo);

    void SaveParties(ApiPath path, Action<DP_RESULT> callback, IReadOnlyList<PartyForm> forms, Func<int, PartyForm?> held, int[] inUse,
        long[]? lockCards, long[]? unlockCards, string? changeWeaponInfo)
    {
        var form = new WebForm();
        for (var i = 0; i < forms.Count; i++)
            if (held(i) is { } before && (inUse.Contains(i) || IsPartyChanged(before, forms[i])))
                AddParty(form, forms[i], i);
        AddCards(form, "lk", lockCards);
        AddCards(form, "ul", unlockCards);
        if (!string.IsNullOrEmpty(changeWeaponInfo))
            form.Add("cw", changeWeaponInfo);
        Send(path, callback, form: form, mode: DispatchMode.Always);
    }

    public static bool IsPartyChanged(PartyForm orgForm, PartyForm newForm) =>
        orgForm.heroForm != newForm.heroForm
        || !orgForm.mainForm.SequenceEqual(newForm.mainForm) || !orgForm.subForm.SequenceEqual(newForm.subForm)
        || !orgForm.supMainForm.SequenceEqual(newForm.supMainForm) || !orgForm.supSubForm.SequenceEqual(newForm.supSubForm);

    /// <summary>The members close up, so an empty slot is not sent; the supporters keep their places.</summary>
    static void AddParty(WebForm form, PartyForm party, int index)
    {
        if (!party.isEnable)
        {
            form.Add($"m{index}", -1);
            return;
        }
        AddCards(form, $"m{index}", party.mainForm);
        AddCards(form, $"s{index}", party.subForm);
        AddCards(form, $"sm{index}", party.supMainForm, withEmpty: true);
        AddCards(form, $"ss{index}", party.supSubForm, withEmpty: true);
        form.Add($"hs{index}", party.heroForm);
    }

    static void AddCards(WebForm form, string name, long[]? cards, bool withEmpty = false)
    {
        foreach (var card in cards ?? [])
        {
            PlayerInfo.AssertCardIndex(card);
            if (withEmpty || card != -1)
                form.Add(name, card);
        }
    }

    /// <summary>The pairs that the player lends to others.</summary>
    public void SetOwnHelper(Action<DP_RESULT> callback, List<HelperDuo?>? ownHelperList)
    {
        if (ownHelperList is null)
            DebugUtils.LogError("自分用助っ人情報がありません");
        ownHelperList ??= [null];
        var cards = ownHelperList.Select(duo => Math.Max(0, duo?.BaseIdx ?? 0));
        var supporters = ownHelperList.Select(duo => Math.Max(0, duo?.KizunaIdx ?? 0));
        Send($"/user/helpers?{cards:h}&{supporters:hs}", callback, mode: DispatchMode.Always);
    }
}
