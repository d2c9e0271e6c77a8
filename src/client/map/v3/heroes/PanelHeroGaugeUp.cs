namespace Veylorn;

/// <summary>Stamps the memories just found and lights their segments, over the whole screen.</summary>
public sealed class PanelHeroGaugeUp : Component
{
    const float ArrowSeconds = 0.4f;

    [Ui] ClipPlayer _animGaugeUp, _animUpEffect;
    [Ui] Label _labelQuestCondition;
    [Ui] HeroGauge _gauge;
    [Ui] SceneObject _nullClearIcon;

    bool _isTouched;

    /// <summary>From covering the screen until it is covered again.</summary>
    /// <param name="ended">Hears whether the gauge is full.</param>
    public static IEnumerator Play(SceneObject parent, List<HeroSystemQuestInfo> quests, Action<bool> ended)
    {
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        yield return SequenceManager.Covered();
        var panel = Resources.Instantiate<PanelHeroGaugeUp>(PanelHeroSystem.Folder + "Panel_HeroGaugeUp", parent)!;
        var cleared = Math.Max(DataManager.quest.GetClearedHeroSystemQuests()?.Count ?? 0, quests.Count);
        yield return panel.Fill(quests, cleared - quests.Count);
        yield return SequenceManager.Covered(TransitionType.Fade);
        panel.Object.Destroy();
        ended(cleared >= panel._gauge.Count);
    }

    IEnumerator Fill(List<HeroSystemQuestInfo> quests, int lit)
    {
        var sound = SoundManager.GetSePlayer();
        _gauge.Show(lit);
        _labelQuestCondition.Text = quests[0].text ?? "";
        _animGaugeUp.Sample(_animGaugeUp.Default, 0);
        yield return ServedPicture.AllBelow(Object);
        SequenceManager.FinishTransition();
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        sound.PlaySE("SE_KIKAN_MEMORI_CUTIN");
        yield return Played(_animGaugeUp, "HeroSystem_GaugeUpIn01");

        foreach (var (i, quest) in quests.Index())
        {
            (_labelQuestCondition.Text, _nullClearIcon.Active) = (quest.text ?? "", false);
            yield return Wait.Seconds(i == 0 ? 0.3f : 0.5f);
            _nullClearIcon.Active = true;
            sound.PlaySE("SE_MISSION_CLEAR_QX3");
            yield return Played(_animGaugeUp, "HeroSystem_ConditionIn01");
            _gauge.Arrow.Active = true;
            if (lit > 0)
            {
                _gauge.Arrow.Move(_gauge.PlaceOf(lit - 1), _gauge.PlaceOf(lit), ArrowSeconds, 0, Curve.InOut);
                yield return Wait.Seconds(ArrowSeconds);
            }
            var isLast = lit >= _gauge.Count - 1;
            (_animUpEffect.Object.Active, _animUpEffect.Object.LocalPosition) = (true, _gauge.PlaceOf(lit));
            sound.PlaySE(isLast ? "SE_KIKAN_MEMORI_MAX" : "SE_KIKAN_MEMORI_CLEAR");
            yield return Played(_animUpEffect, isLast ? "HeroSystem_EffectGaugeUp02" : "HeroSystem_EffectGaugeUp01");
            _gauge.Show(++lit);
            if (_animUpEffect.Object.Active = isLast)
                _animUpEffect.Play("HeriSystem_EffectGaugeLoop02");
        }

        _isTouched = false;
        SequenceManager.ShowTouchPlease(true);
        yield return Wait.For(() => _isTouched);
        SequenceManager.ShowTouchPlease(false);
    }

    static Wait Played(ClipPlayer player, string clip)
    {
        player.Play(clip);
        return Wait.For(() => !player.IsPlaying(clip));
    }

    void OnTouchBg() => _isTouched = true;
}
