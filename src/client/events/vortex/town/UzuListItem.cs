/*
 * Shows one stage with its title, rate, icon and reward, and starts the battle choice when tapped.
 * Two separate sets of tweens drive it: one scales the selected item, the other two reveal or hide
 * a stage by scale and alpha. The list calls Initialize, then SetState, and later SetSelected for
 * the colours; BringIn replays the reveal for a newly opened stage. The icon is fetched frame by
 * frame, as its texture may arrive after the item is built.
 */
namespace Veylorn;

/// <summary>One stage of the list, which hears "SelectUzuQuest". Only the selected one is lit and takes a tap.</summary>
public sealed class UzuListItem : Component
{
    public enum State { None, Hide, Show }

    sealed record Look(Color Sprites, Color Icon, Color Title, Color RateTag, Color Rate, Color LevelTag);

    const int StageDipsCount = 3;

    static readonly Color Gray = Color.Parse("737373");
    static readonly Look Lit = new(Color.White, Color.White, Color.White, Color.Parse("CEB5F2"), Color.Parse("FF86AC"), Color.Parse("ABA0B7"));
    static readonly Look Dim = new(Color.Parse("5C5C5C"), Color.Parse("929292"), Gray, Color.Parse("554A64"), Color.Parse("753E4F"), Color.Parse("58525E"));

    [Ui] Tween _selectScaleTween, _openScaleTween, _openAlphaTween;
    [Ui] Collider _baseCollider;
    [Ui] Picture _questIcon;
    [Ui] Label _titleLabel, _levelTag, _pointRateTag, _pointRateLabel, _pointRateUpTag, _bossDifficultLabel;
    [Ui] QuestStageInfo _stageInfo;
    [Ui] UzuQuestReward _reward;
    [Ui] SceneObject _bossDifficultTag, _nullEffect;
    [Ui] Sprite[] _sprites;

    SceneObject _parent;
    MapTextureManager? _mapTexManager;
    UzuMasterStage _masterStage;
    UzuStageOpenEffect? _openEffect;
    string _iconName = "";

    public bool IsEffectPlaying => _openEffect is { IsPlaying: true };

    public void Initialize(SceneObject parent, MapTextureManager? mapTexManager, int bossId, UzuMasterStage masterStage, UzuUserData newUserData)
    {
        (_parent, _mapTexManager, _masterStage) = (parent, mapTexManager, masterStage);
        (_titleLabel.Text, _levelTag.Text, _pointRateLabel.Text) = (masterStage.title, $"STAGE {(int)masterStage.lv}", $"{masterStage.home_rate}%");
        _stageInfo.Initialize(masterStage.difficulty, DataManager.battleinfo.GetBgName(masterStage.bg), StageDipsCount);
        if (mapTexManager)
        {
            // A boss stage asks for its own boss's icon and other stages use id 0. If the texture
            // manager does not know that name, the icon with id 0 of the same kind is used.
            var own = mapTexManager.GetUzuIconTexName(MapTextureManager._iconIdUzu, masterStage.boss_flag ? bossId : 0, masterStage.boss_flag);
            _iconName = mapTexManager.IsUzuIconTextureName(own) ? own : mapTexManager.GetUzuIconTexName(MapTextureManager._iconIdUzu, 0, masterStage.boss_flag);
        }
        _bossDifficultLabel.Text = daUzu.GetBossDifficultSet(masterStage.df_icon)._word;
        // Shown only for a boss stage whose difficulty has a word, so the label must be filled
        // first.
        _bossDifficultTag.Active = masterStage.boss_flag && _bossDifficultLabel.Text != "";
        _reward.Initialize(masterStage.reward, newUserData.IsClear(masterStage.stage));
    }

    public void SetState(State state)
    {
        if (state == State.None)
            return;
        // Places both tweens at an end without playing: 1 is fully shown, 0 is hidden.
        _openScaleTween.Sample(state == State.Show ? 1 : 0, isFinished: true);
        _openAlphaTween.Sample(state == State.Show ? 1 : 0, isFinished: true);
    }

    public void SetSelected(bool selected)
    {
        var (look, difficulty) = (selected ? Lit : Dim, daUzu.GetBossDifficultSet(_masterStage.df_icon));
        // Taps reach the selected stage only; the others let go of their collider.
        _baseCollider.Enabled = selected;
        foreach (var sprite in _sprites)
            sprite.Color = look.Sprites;
        (_questIcon.Color, _titleLabel.Color, _levelTag.Color, _pointRateTag.Color) = (look.Icon, look.Title, look.LevelTag, look.RateTag);
        _pointRateLabel.Color = _pointRateUpTag.Color = look.Rate;
        _bossDifficultLabel.Color = selected ? difficulty._selectedColor : difficulty._hideColor;
        _stageInfo.SetColor(selected ? QuestStageInfo.ColorMode.Default : QuestStageInfo.ColorMode.Dark);
        _reward.SetSelected(selected);
    }

    public void SetScaleTween(bool selected)
    {
        // A scale tween still running would overwrite the sampled value on its next step.
        _selectScaleTween.Enabled = false;
        _selectScaleTween.Sample(selected ? 1 : 0, isFinished: true);
    }

    public void PlayScaleTween(bool forward) => _selectScaleTween.Play(forward ? TweenDirection.Forward : TweenDirection.Reverse);

    public void BringIn(bool effect, float delay, bool se)
    {
        var isBoss = _masterStage.boss_flag;
        if (effect)
        {
            // The effect is created on first use and kept, so a later call plays the same one
            // again.
            _openEffect ??= Resources.Instantiate<UzuStageOpenEffect>(isBoss ? "Effect/Prefab/Uzu_OpenStageEffect_Boss" : "Effect/Prefab/Uzu_OpenStageEffect", _nullEffect)!;
            _openEffect.Initialize(!se ? "" : isBoss ? "SE_UZU_STAGE10_OPEN" : "SE_UZU_STAGE_OPEN");
            _openEffect.ShowEffect();
        }
        // The delay holds back the reveal only, as the effect has already started. It must be set
        // before the restarts to count for them.
        _openScaleTween.Delay = _openAlphaTween.Delay = delay;
        _openScaleTween.Restart();
        _openAlphaTween.Restart();
    }

    protected override void OnFrame()
    {
        // Stops asking once a texture is set. Without a texture manager the icon stays empty.
        if (_questIcon.Texture is null && _mapTexManager?.GetUzuIconTexture(_iconName) is { } icon)
            _questIcon.Texture = icon;
    }

    void OnTapQuest()
    {
        var uzu = DataManager.Uzu;
        // Guards against a tap during a move, when the selected number has changed but the
        // colliders have not.
        if (_masterStage.stage != uzu.SelectedStageNo)
            return;
        Sfx.Play("SE_TOUCH");
        MapTextureManager.SetSelectedQuestIcon(_questIcon.Texture);
        // A missing master, schedule or data gives 0 here, as missing content does for the keys.
        var home = uzu.GetUzuMaster(uzu.NowUzuId)?.GetMasterSchedule(uzu.NowUzuScheduleId)?.data?.home ?? 0;
        var keys = uzu.GetMasterContent(uzu.NowUzuId, uzu.NowUzuScheduleId)?.use_key ?? 0;
        // Must come before the message, because PanelUzu reads the needed keys from this stored
        // choice.
        uzu.SetSelectedUzuInfo(uzu.NowUzuId, uzu.NowUzuAreaId, uzu.NowUzuScheduleId, _masterStage.title, _masterStage.stage, home, _masterStage.home_rate, keys);
        // Travels through the list and the quest panel up to PanelUzu, which makes the checks.
        _parent.Send("SelectUzuQuest", required: true);
    }
}
