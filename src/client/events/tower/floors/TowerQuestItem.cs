using static Veylorn.TowerViews;

namespace Veylorn;

/// <summary>One battle in a floor's window.</summary>
public sealed class TowerQuestItem : Component
{
    /// <summary>The battle that is due has none.</summary>
    public enum FilterMode { None, Cleared, Future }

    const float ClearedShade = 128 / 255f, FutureShade = 80 / 255f;

    [Ui] Label _titleLabel, _difficultLabel, _waveLabel;
    [Ui] Picture _questIcon;
    [Ui] SceneObject _bossMark, _clearIcon, _rewardGetIcon, _nextIcon, _baseEffectObj;
    [Ui] Sprite _filter;
    [Ui] CommonItemIconExtend _rewardIcon;
    [Ui] TowerQuestDetail _questDetail;
    [Ui] ClipPlayer _baseAnimation;

    TowerFloorQuestSetting _questSetting;

    public void Initialize(CardResourceManager resourceManager, MapTextureManager? mapTexManager, TowerFloorQuestSetting questSetting, daTower.TowerType towerType)
    {
        _questSetting = questSetting;
        (_titleLabel.Text, _difficultLabel.Text) = (Italic(questSetting.title), Italic(questSetting.difficulty));
        this.SetTypeColors(towerType);
        _rewardIcon.Show(questSetting.reward, resourceManager);
        _questDetail.Initialize(questSetting);
        _questIcon.Enabled = _bossMark.Active = _nextIcon.Active = false;
        StopAllRoutines();
        if (mapTexManager is { } icons)
            StartRoutine(LoadQuestIcon(icons, icons.IsTowerIconTextureName(questSetting.icon) ? questSetting.icon : daTower.GetDefaultIcon(towerType)));
    }

    public void SetDispStatus(FilterMode mode)
    {
        _baseAnimation.Stop();
        (_baseEffectObj.Active, _filter.Object.Active, _clearIcon.Active) = (mode == FilterMode.None, mode != FilterMode.None, mode == FilterMode.Cleared);
        _filter.Alpha = mode == FilterMode.Cleared ? ClearedShade : FutureShade;
        if (mode == FilterMode.None)
            _baseAnimation.Restart("TowerDetailWindowEff01_loop01");
    }

    public void SetDispGet(bool active)
    {
        _rewardGetIcon.Active = active;
        _rewardIcon.SetCleared(active);
    }

    public void SetDispNext(bool active) => _nextIcon.Active = active;
    public void SetQuestWaveMax() => SetQuestWave(_questSetting.wave);
    public void SetQuestWave(int wave) => _waveLabel.Text = Italic($"{wave}/{_questSetting.wave}");

    public bool IsPlayingEffect() => _baseAnimation.IsPlaying();

    public void PlayClearEffect()
    {
        SetDispStatus(FilterMode.Cleared);
        SetDispGet(true);
        _baseAnimation.Restart("TowerDetailWindowEff01_out01");
        Sfx.Play("SE_QUEST_NEXT_01");
    }

    public void PlayNextEffect()
    {
        (_nextIcon.Active, _baseEffectObj.Active, _filter.Object.Active) = (true, true, false);
        _baseAnimation.Restart("TowerDetailWindowEff01_in01");
        Sfx.Play("SE_QUEST_NEXT_02");
    }

    IEnumerator LoadQuestIcon(MapTextureManager icons, string name)
    {
        yield return Wait.For(() => icons.IsTowerIconTextureExists(name));
        (_questIcon.Texture, _questIcon.Enabled, _bossMark.Active) = (icons.GetTowerIconTexture(name), true, _questSetting.IsAddBossMark());
    }
}
