/*
 * Shows one expansion record as a row: title, level step, price, and either the release button or
 * the button that unfolds the conditions. SetInfo redraws all of it from the record, which is then
 * handed up to PanelExpansionTop when the player taps for details or release. The conditions open
 * and close by a tween, whose end asks the list to scroll them into view.
 */
namespace Veylorn;

/// <summary>One entry in the book: its next level with the price, and the button that releases it or tells what opens it.</summary>
public sealed class ExpansionAbilityItem : Component
{
    const string OpenEffectAnimationName = "Expansion_AbilityItem_Effect_01";

    [Ui] Label _abilityName, _openConditionText;
    [Ui] Sprite _titleBase;
    [Ui] CommonLvToLv _lvToLv;
    [Ui] Grid _materialGrid;
    [Ui] SceneObject _maskFilter, _conditionButton;
    [Ui] Button _releaseButton;
    [Ui] Tween _openConditionTweener;
    [Ui] ClipPlayer _openAnimation;

    readonly List<ExpansionMaterialItem> _materialItemList = [];
    /// <summary>
    /// An empty record until SetInfo, so that ExpansionId reads 0 instead of failing on null.
    /// </summary>
    DispExpansionAbility _dispAbility = new();
    /// <summary>
    /// The state that the conditions are in or moving towards: true for unfolded.
    /// </summary>
    bool _isCondisionDisp;

    public int ExpansionId => _dispAbility._expansionId;

    /// <summary>
    /// The item has to hang somewhere below a PanelExpansionTop, or the taps fail.
    /// </summary>
    PanelExpansionTop Top => Object.GetAbove<PanelExpansionTop>()!;

    public void SetInfo(DispExpansionAbility record)
    {
        // One assignment both resets the toggle and rewinds the tween to its start; otherwise a
        // row filled again could stay unfolded from its earlier record.
        _openConditionTweener.Rest(atEnd: _isCondisionDisp = false);
        (_dispAbility, _abilityName.Text, _openConditionText.Text) = (record, record.Title, record.GetOpenConditionText());
        _titleBase.SpriteName = record.Entry.IsGetArcanaSkill() ? "Exp_textbase_03" : record.Entry.IsHeroicSkill() ? "Exp_textbase_02" : "Exp_textbase_00";
        // With _lvIndex 2, a finished entry shows the single level 3, while an unfinished one
        // shows the step from 2 to 3.
        if (record._limited)
            _lvToLv.SetLv(record._lvIndex + 1);
        else
            _lvToLv.SetLv(record._lvIndex, record._lvIndex + 1);
        // A finished entry has no further price, so its empty list clears the icons.
        CreateMaterials(record._limited ? [] : record.Level?.items ?? []);
        SetButtonRelease(record._isOpened);
        (_maskFilter.Active, _releaseButton.IsEnabled) = (record._limited, record.IsReleasable);
    }

    /// <summary>The button for the conditions stands in the same place.</summary>
    public void SetButtonRelease(bool isRelease) => (_releaseButton.Object.Active, _conditionButton.Active) = (isRelease, !isRelease);

    public IEnumerator PlayOpenEffect()
    {
        // The object is switched on before the clip starts and off only after it has ended, so the
        // effect is not left lying over the row.
        _openAnimation.Object.Active = true;
        _openAnimation.Play(OpenEffectAnimationName);
        yield return Wait.For(() => !_openAnimation.IsPlaying());
        _openAnimation.Object.Active = false;
    }

    void CreateMaterials(ExpansionNeedMaterial[] needs)
    {
        _materialItemList.Resize(needs.Length, "2D/Prefab/Expansion/ExpansionMaterialItem", _materialGrid.Object);
        foreach (var (item, need) in _materialItemList.Zip(needs))
            item.Initialize(need.item_id, need.val, isRedWhenShort: true);
        _materialGrid.Reposition();
    }

    /// <summary>
    /// Runs at the end of the tween; after folding up there is nothing to reveal, hence the test.
    /// </summary>
    void CallConditionTweenerFinished()
    {
        if (_isCondisionDisp)
            Object.GetAbove<ExpansionAbilityList>()!.Reveal(this);
    }

    void OnTapCondition()
    {
        Sfx.Play("SE_TOUCH");
        // The state is flipped first and then sets the direction, so a second tap during the
        // movement turns it round.
        _isCondisionDisp = !_isCondisionDisp;
        _openConditionTweener.Play(_isCondisionDisp ? TweenDirection.Forward : TweenDirection.Reverse);
    }

    void OnTapDetail()
    {
        Sfx.Play("SE_TOUCH");
        Top.CallAbilityInfo(_dispAbility);
    }

    void OnTapRelease()
    {
        Sfx.Play("SE_TOUCH");
        Top.CallReleaseAbility(_dispAbility);
    }
}
