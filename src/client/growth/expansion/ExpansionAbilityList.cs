namespace Veylorn;

/// <summary>A character's entries: first those that can be released now, then those short of ink, the closed ones, the finished ones.</summary>
public sealed class ExpansionAbilityList : Component
{
    public enum FilterType { All, NotLvMax, LvMax }

    /// <summary>Smart puts first what can be released, then what lacks only inks, then what is closed, and last what is complete.</summary>
    public enum SortType { None, Smart }

    const float ScrollSeconds = 0.2f, OpenEffectInterval = 0.5f;

    [Ui] ScrollView _scrollView;
    [Ui] Grid _listTable;
    [Ui] MoveScrollView _moveScrollView;

    public FilterType _filterType;
    public SortType _sortType = SortType.Smart;

    readonly List<ExpansionAbilityItem> _abilityItemList = [];
    List<DispExpansionAbility> _allDispAbilityList = [];

    /// <summary>As they stood before the last release.</summary>
    List<DispExpansionAbility> _preAllDispAbilityList = [];

    public void BringIn(int charaId)
    {
        _allDispAbilityList = DispExpansionAbility.CreateCharaAllAbilityList(charaId);
        var shown = CreateFilteringDispList();
        _abilityItemList.Resize(shown.Length, "2D/Prefab/Expansion/ExpansionAbilityItem", _listTable.Object);
        foreach (var (item, record) in _abilityItemList.Zip(shown))
            item.SetInfo(record);
        _listTable.Reposition();
        _scrollView.ResetPosition();
    }

    public void SetReleaseExpansionItem(int expansionId, bool isReleased) => GetAbilityItem(expansionId)?.SetButtonRelease(isReleased);
    public void CopyAllDispAbilityList() => _preAllDispAbilityList = [.. _allDispAbilityList];
    public void ClearBackupedPreExpansionList() => _preAllDispAbilityList.Clear();

    /// <returns>The first entry that has opened since the copy was made; 0 for none.</returns>
    public int CompareBackupDiffOpenExpansionId() => _preAllDispAbilityList
        .Find(old => !old._isOpened && _allDispAbilityList.Exists(now => now._isOpened && now._charaId == old._charaId && now._expansionId == old._expansionId))
        ?._expansionId ?? 0;

    public IEnumerator PlaySkillOpenEffect(int expansionId)
    {
        if (GetAbilityItem(expansionId) is not { } item)
            yield break;
        yield return OpenEffectScroll(item);
        yield return Wait.Seconds(OpenEffectInterval);
        yield return item.PlayOpenEffect();
    }

    /// <summary>Conditions that unfold below the page's edge could not be read.</summary>
    public void Reveal(ExpansionAbilityItem item)
    {
        var (center, size) = _scrollView.Panel.Clip;
        if (center.Y - size.Y / 2 - (item.Object.LocalY - _listTable.CellHeight / 2) is > 0 and var hidden)
            ScrollBy(hidden);
    }

    DispExpansionAbility[] CreateFilteringDispList() =>
    [
        .. _allDispAbilityList.Where(entry => _filterType == FilterType.All || entry._limited == (_filterType == FilterType.LvMax))
            .OrderBy(entry => _sortType == SortType.None ? 0 : PlaceOf(entry)),
    ];

    static int PlaceOf(DispExpansionAbility entry) => entry switch
    {
        { _limited: true } => 3,
        { _isOpened: false } => 2,
        { IsReleasable: false } => 1,
        _ => 0,
    };

    ExpansionAbilityItem? GetAbilityItem(int expansionId) => _abilityItemList.Find(item => item.ExpansionId == expansionId);

    IEnumerator OpenEffectScroll(ExpansionAbilityItem item)
    {
        ScrollBy(MathF.Max(0, _scrollView.Panel.Clip.Center.Y - item.Object.LocalY));
        yield return Wait.For(() => !_moveScrollView.IsPlaying());
        _scrollView.RestrictWithinBounds(instant: false);
    }

    void ScrollBy(float way)
    {
        _moveScrollView.Initialize(Object, _scrollView);
        _moveScrollView.SetTarget(new(0, way, 0), ScrollSeconds);
        _moveScrollView.Play();
    }
}
