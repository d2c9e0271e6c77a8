using System.Collections;

namespace Veylorn;

/// <summary>One entry in the book: its next level with the price, and the button that releases it or tells what opens it.</summary>
public sealed class ExpansionAbilityItem : Component
{
    [Ui] Label _abilityName, _openConditionText;
    [Ui] Sprite _titleBase;
    [Ui] CommonLvToLv _lvToLv;
    [Ui] Grid _materialGrid;
    [Ui] SceneObject _maskFilter, _conditionButton;
    [Ui] Button _releaseButton;
    [Ui] Tween _openConditionTweener;
    [Ui] ClipPlayer _openAnimation;

    readonly List<ExpansionMaterialItem> _materialItemList = [];
    DispExpansionAbility _dispAbility = new();

    public int ExpansionId => _dispAbility._expansionId;

    PanelExpansionTop Top => Object.GetAbove<PanelExpansionTop>()!;

    public void SetInfo(DispExpansionAbility record)
    {
        _openConditionTweener.Rest(atEnd: false);
        (_dispAbility, _abilityName.Text, _openConditionText.Text) = (record, record.Title, record.GetOpenConditionText());
        _titleBase.SpriteName = record.Entry.IsGetArcanaSkill() ? "Exp_textbase_03" : record.Entry.IsHeroicSkill() ? "Exp_textbase_02" : "Exp_textbase_00";
        if (record.Limited)
            _lvToLv.SetLv(record._lvIndex + 1);
        else
            _lvToLv.SetLv(record._lvIndex, record._lvIndex + 1);
        var needs = record.Limited ? [] : record.Level?.items ?? [];
        _materialItemList.Resize(needs.Length, "2D/Prefab/Expansion/ExpansionMaterialItem", _materialGrid.Object);
        foreach (var (item, need) in _materialItemList.Zip(needs))
            item.Initialize(need.item_id, need.val, isRedWhenShort: true);
        _materialGrid.Reposition();
        (_maskFilter.Active, _conditionButton.Active) = (record.Limited, !record.IsOpened);
        (_releaseButton.Object.Active, _releaseButton.IsEnabled) = (record.IsOpened, record.IsReleasable);
    }

    public IEnumerator PlayOpenEffect()
    {
        _openAnimation.Object.Active = true;
        _openAnimation.Play();
        yield return Wait.For(() => !_openAnimation.IsPlaying());
        _openAnimation.Object.Active = false;
    }

    void OnTapCondition()
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        _openConditionTweener.Play(_openConditionTweener.Direction == TweenDirection.Forward ? TweenDirection.Reverse : TweenDirection.Forward);
    }

    void OnTapDetail()
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        Top.CallAbilityInfo(_dispAbility);
    }

    void OnTapRelease()
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        Top.CallReleaseAbility(_dispAbility);
    }
}
