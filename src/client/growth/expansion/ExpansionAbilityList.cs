using System.Collections;

namespace Veylorn;

/// <summary>A character's entries: first those that can be released now, then those short of ink, the closed ones, the finished ones.</summary>
public sealed class ExpansionAbilityList : Component
{
    const float ScrollSeconds = 0.2f, EffectDelay = 0.5f;

    [Ui] ScrollView _scrollView;
    [Ui] Grid _listTable;

    readonly List<ExpansionAbilityItem> _abilityItemList = [];

    public void BringIn(int charaId)
    {
        var records = DispExpansionAbility.CreateCharaAllAbilityList(charaId).OrderBy(entry => entry.Limited ? 3 : !entry.IsOpened ? 2 : entry.IsReleasable ? 0 : 1).ToArray();
        _abilityItemList.Resize(records.Length, "2D/Prefab/Expansion/ExpansionAbilityItem", _listTable.Object);
        foreach (var (item, record) in _abilityItemList.Zip(records))
            item.SetInfo(record);
        _listTable.Reposition();
        _scrollView.ResetPosition();
    }

    public IEnumerator PlaySkillOpenEffect(int expansionId)
    {
        var item = _abilityItemList.Find(item => item.ExpansionId == expansionId)!;
        var mover = Object.GetOrAdd<MoveScrollView>();
        mover.Initialize(Object, _scrollView);
        mover.SetTarget(new(0, MathF.Max(0, _scrollView.Panel.Clip.Center.Y - item.Object.LocalY), 0), ScrollSeconds);
        mover.Play();
        yield return Wait.For(() => !mover.IsPlaying());
        _scrollView.RestrictWithinBounds(instant: false);
        yield return Wait.Seconds(EffectDelay);
        yield return item.PlayOpenEffect();
    }
}
