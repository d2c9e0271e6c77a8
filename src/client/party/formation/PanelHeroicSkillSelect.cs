/*
 * Offers the heroes as a list of rows and keeps the choice in _curSelItem until the player leaves.
 * Initialize fills a pool of rows, marks the party's present hero and covers those who are taken.
 * Rows report taps by sending SelectHeroicItem or SelectCharaInfo to this object, so these method
 * names must match the strings in the row. Back writes the choice to the party manager and then
 * fades out to the parent.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>Lets the player choose at most one hero for a party. The model changes only when the panel is left.</summary>
public sealed class PanelHeroicSkillSelect : Component
{
    public const string TemplatePath = "2D/Prefab/Party/Ver3/Panel_HeroicSkillSelect";
    const string _emptyCharaTexName = "HeroSystem_Symbol";

    [Ui] SceneObject _nullPanel, _noTarget, _nullSymbol, _nullChara;
    [Ui] Label _labelPartyName;
    [Ui] ScrollView _panelScrollList;
    [Ui] Grid _gridList;
    [Ui] Picture _texChara, _texSymbol;
    [Ui] ClipPlayer _animCharaIn;

    readonly List<HeroicSelectItem> _selectItemList = [];
    SceneObject _parentObj;
    PartyManager _partyManager;
    PanelCommonMenu? _commonMenu;
    HeroicSelectItem? _curSelItem;
    int _curPartyIdx;

    public void Initialize(SceneObject parent, PartyManager partyManager, PanelCommonMenu? commonMenu, int curPartyIdx, string partyName)
    {
        _parentObj = parent;
        (_partyManager, _commonMenu, _curPartyIdx) = (partyManager, commonMenu, curPartyIdx);
        _labelPartyName.Text = partyName;
        // A party without a hero gives a null id, which matches no card, so no row starts
        // selected.
        var (heroes, heroId) = (GetHeroicSkillCharaList(), partyManager.GetHeroicMember(curPartyIdx)?.CharaId);
        _noTarget.Active = heroes.Count == 0;
        // All rows are hidden first; the loop switches on as many as there are heroes and creates
        // only those missing from the pool.
        _selectItemList.ForEach(row => row.Object.Active = false);
        foreach (var (i, (card, skill)) in heroes.Index())
        {
            if (i == _selectItemList.Count)
                _selectItemList.Add(Resources.Instantiate<HeroicSelectItem>("2D/Prefab/Party/Ver3/HeroicSelectItem", _gridList.Object)!);
            var row = _selectItemList[i];
            (row.Object.Name, row.Object.Active) = ($"HeroicSelectItem_{i:D2}", true);
            row.Initialize(Object, card, skill, card.ID == heroId, partyManager.GetPartyType());
            // Comes after the row's own Initialize, which resets its type and would wipe out a
            // cover.
            Cover(row);
        }
        // Hidden rows of an earlier, longer list can still be marked as selected, hence the check
        // for active ones.
        _curSelItem = _selectItemList.Find(row => row.Object.Active && row.IsSelected);
        _gridList.Reposition();
    }

    public void Show(bool show)
    {
        _nullPanel.Active = show;
        if (!show)
            return;
        SetSelectedCharaTex();
        _panelScrollList.ResetPosition();
    }

    /// <summary>
    /// The party is updated before the fade starts; the parent hears of the exit only once the
    /// panel is hidden.
    /// </summary>
    public void Back()
    {
        SetSelectedHero();
        SequenceManager.ShowOSProgressIcon(false);
        SequenceManager.StartTransition(TransitionType.Fade, () =>
        {
            Show(false);
            _parentObj.Send("OnClickHeroicExit");
        });
    }

    /// <summary>
    /// Leaves the party alone when the chosen hero is already its hero.
    /// </summary>
    public void SetSelectedHero()
    {
        if (_curSelItem is null)
            _partyManager.RemoveFromHeroicSkill(_curPartyIdx);
        else if (_curSelItem.CharaId != _partyManager.GetHeroicMember(_curPartyIdx)?.CharaId)
            _partyManager.ChangeTypeHeroicSkill(_curPartyIdx, _curSelItem.CardInfo);
    }

    /// <summary>
    /// The row has already flipped its own state. Tapping the chosen row therefore arrives
    /// unselected and clears the choice; tapping another first releases the old one, which may then
    /// cover itself as having fought.
    /// </summary>
    public void SelectHeroicItem(HeroicSelectItem item)
    {
        if (item != _curSelItem)
            _curSelItem?.SetSelectState(false);
        _curSelItem = item.IsSelected ? item : null;
        SetSelectedCharaTex();
    }

    public void SelectCharaInfo(HeroicSelectItem item) => SequenceManager.StartTransition(TransitionType.Fade, () => _parentObj.Send("ShowHeroicCardInfo", item.CardInfo));

    protected override void OnFrame()
    {
        // The back key counts only while the panel is shown, the menu does not hold the key and no
        // transition runs. It is polled last, so it is not consumed when another condition fails.
        if (!_nullPanel.Active || _commonMenu is { IsProtectedBackKey: true } || !SequenceManager.IsTransitionStateNone() || !SequenceManager.PollBackButton(this))
            return;
        Sfx.Play("SE_CANCEL");
        Back();
    }

    void OnSelectHelp()
    {
        Sfx.Play("SE_TOUCH");
        _parentObj.Send("OpenWeb", $"help/about_heroic.html?v={DataManager.getServerTimeMsec()}");
    }

    /// <summary>
    /// The first reason that fits wins: a member or supporter of this party, then having fought in
    /// the tower, then standing in another tower party.
    /// </summary>
    void Cover(HeroicSelectItem row)
    {
        var (id, isTower) = (row.CharaId, _partyManager.GetPartyType() == PartyType.Tower);
        if (_partyManager.IsExistInParty(_curPartyIdx, id, sameVerOnly: true) || _partyManager.IsExistSameCharaInSupporter(_curPartyIdx, id, sameVerOnly: true))
        {
            row.SetUnSelectableCover();
            return;
        }
        if (isTower && HasFoughtInTower(id))
        {
            // The present hero keeps his button so that he can be let go; another who has fought
            // is barred at once.
            if (row.IsSelected)
                row.SetInOtherPartyCover(used: true, "");
            else
                row.SetUnSelectableCover(HeroicSelectItem.Fought);
        }
        else if (isTower && _partyManager.GetPartyIndexContainCharaId(id, _curPartyIdx) is >= 0 and var other)
            row.SetInOtherPartyCover(used: false, GetPartyName(PartyType.Tower, other));
        // Has to follow the covers, since the row decides by its type whether the mark may show.
        row.SetSearchVisible(DataManager.search.IsSearchingCharacter(row.CardInfo.idx, isSameVerOnly: true));
    }

    /// <summary>
    /// The picture is switched off before loading so that the previous hero is not seen meanwhile;
    /// without a choice the symbol takes his place.
    /// </summary>
    void SetSelectedCharaTex()
    {
        (_nullSymbol.Active, _nullChara.Active, _texChara.Enabled) = (_curSelItem is null, _curSelItem is not null, false);
        if (_curSelItem is null)
            _texSymbol.LoadTextureFromBundle("HeroSystem", _emptyCharaTexName, Object);
        else
            _texChara.LoadTextureFromBundle(daCharacter.CharaWholeBundlePath, CharaPicture.Whole(_curSelItem.CharaId), Object);
        _animCharaIn.Restart("In");
    }
}
