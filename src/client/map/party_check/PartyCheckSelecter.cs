namespace Veylorn;

/// <summary>Turns the pages of the party check. Two are enough: the one in the middle, and the one that takes its place.</summary>
public sealed class PartyCheckSelecter : Component
{
    /// <summary>What is the same on every page.</summary>
    public sealed record Option(FriendInfo? FriendInfo, FixedHelperData? FixedHelperData, bool IsBigField, int DifficultyKind);

    const float PageStep = 1140;

    [Ui] PartyCheckItem[] _partyCheckItemList;
    PartyForm[] _forms = [];
    List<int> _dispPartyList = [];
    Option _option = null!;
    SceneObject _owner = null!;
    int _front;

    /// <summary>The party's own number; -1 when there is none to show.</summary>
    public int CurrentPartyIndex { get; private set; } = -1;
    public PartyLineup? Current { get; private set; }
    public bool IsSliding { get; private set; }
    public IReadOnlyList<int> DispPartyList => _dispPartyList;
    public PartyCheckItem Page => _partyCheckItemList[_front];

    public int GetDispPartyListNum() => _dispPartyList.Count;
    public int GetCurrentDispListIndex() => _dispPartyList.IndexOf(CurrentPartyIndex);

    /// <param name="showEmpty">Also parties without a main member get a page.</param>
    public void Initialize(SceneObject owner, PartyForm[] forms, int partyIndex, bool showEmpty, Option option)
    {
        (_owner, _forms, _option) = (owner, forms, option);
        _dispPartyList = [.. Enumerable.Range(0, forms.Length).Where(index => showEmpty || forms[index].mainForm.Any(card => card >= 0))];
        Page.Object.Active = _dispPartyList.Count > 0;
        if (_dispPartyList.Count > 0)
            SetParty(_dispPartyList.Contains(partyIndex) ? partyIndex : _dispPartyList[0]);
    }

    public void SetParty(int partyIndex)
    {
        (CurrentPartyIndex, Current) = (partyIndex, new(_forms[partyIndex]));
        Page.SetParty(_owner, Current, _option);
    }

    /// <param name="step">1 for the next party, -1 for the one before; the ends are joined.</param>
    public void Slide(int step)
    {
        var leaving = Page;
        (_front, IsSliding) = (1 - _front, true);
        Page.Object.Active = true;
        SetParty(_dispPartyList[(GetCurrentDispListIndex() + step + _dispPartyList.Count) % _dispPartyList.Count]);
        Page.SetSlideTween(step * PageStep, 0);
        leaving.SetSlideTween(0, -step * PageStep, () => leaving.Object.Active = IsSliding = false);
    }
}
