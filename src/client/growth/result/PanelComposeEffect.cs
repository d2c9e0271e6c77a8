/*
 * Runs two presentations, each started by its caller. StartEffect sets a ring of card backs around
 * the base card, and IsEffectDone tells when their clip is over. StartResult works out how far the
 * gauge has to go, and OnFrame takes it through SetExpGauge and UpdateGauge to Max. Advance moves
 * the gauge, stamps new levels and ends the run, for StopResult as well, which simply advances to
 * the end.
 */
namespace Veylorn;

/// <summary>The materials fly into the base card; then its gauge fills, once for each level that it has gained.</summary>
public sealed class PanelComposeEffect : Component
{
    public enum EffectState { CardMix, SetExpGauge, UpdateGauge, Max }

    const string MixSound = "SE_GOUSEI_01", GaugeSound = "SE_EXP_UP";
    const float GaugeSeconds = 2.5f, MostGaugesPerSecond = 2, RingRadius = 230;

    [Ui] ClipPlayer _nullCardEffect, _nullSuccessEffect, _nullExpGage;
    [Ui] Picture _baseCardTex, _resourceCardTex;
    [Ui] SceneObject _nullParticle, _nullLvUpEffect;
    [Ui] Sprite _expGage;
    [Ui] Label _expRate;

    /// <summary>
    /// Max stands for rest, so IsResultDone is also true before anything has started.
    /// </summary>
    EffectState _state = EffectState.Max;

    /// <summary>In gauges, from the beginning of the old level.</summary>
    float _startRate, _curRate, _endRate;
    float _expAddSpeed;
    int _levelsGained, _levelsStamped;
    bool _endsAtCap;

    public bool IsEffectDone() => !_nullCardEffect.IsPlaying();
    public bool IsResultDone() => _state == EffectState.Max;
    public void SetCardTexture(Texture? texture) => (_baseCardTex.Texture, _baseCardTex.Enabled) = (texture, texture is not null);

    public void StartEffect()
    {
        var count = SeqComposeResult._resourceCharaNum;
        for (var i = 0; i < count; i++)
        {
            var back = _resourceCardTex.Object.Clone(_resourceCardTex.Object.Parent!).Get<Picture>()!;
            // The cards stand evenly on a circle: four of them at 0, 90, 180 and 270 degrees, each
            // turned by its own angle less 90.
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / count);
            back.Texture = Resources.Load<Texture>($"2D/Texture/Card/card_reverse_v00_{CardInfo.GetRarityIndex(SeqComposeResult._resourceCharaRarity[i]):D2}");
            back.Object.LocalPosition = new(cos * RingRadius, sin * RingRadius, 0);
            back.Object.LocalRotation = Angles.About(System.Numerics.Vector3.UnitZ, 360f * i / count - 90);
            back.Object.Active = true;
        }
        Sfx.Play(MixSound);
        _nullCardEffect.Object.Active = _nullParticle.Active = true;
        _state = EffectState.CardMix;
    }

    public void StopEffect()
    {
        _nullCardEffect.JumpToEnd(_nullCardEffect.Default);
        SoundManager.GetSePlayer().Stop(MixSound);
    }

    /// <param name="successMode">Above 0 it went better than usual.</param>
    public void StartResult(CharaLvInfo before, CharaLvInfo after, int successMode)
    {
        (_levelsGained, _levelsStamped, _endsAtCap) = (after.lv - before.lv, 0, after.lv == after.maxlv);
        (_startRate, _curRate, _endRate) = (before.expRate, before.expRate, after.expRate + _levelsGained);
        // From level 10 at 0.5 to level 12 at 0.25 the rate runs from 0.5 to 2.25: 1.75 gauges in
        // 2.5 seconds, or 0.7 a second. Beyond 5 gauges the speed limit applies and the filling
        // takes longer.
        _expAddSpeed = Math.Min((_endRate - _startRate) / GaugeSeconds, MostGaugesPerSecond);
        // Without any gain the speed is 0, and the result is done before its clips are shown.
        _state = _expAddSpeed > 0 ? EffectState.SetExpGauge : EffectState.Max;
        if (IsResultDone())
            return;
        _nullSuccessEffect.Object.Active = _nullExpGage.Object.Active = true;
        _nullSuccessEffect.Play(_nullSuccessEffect.Default = successMode > 0 ? "CardMix_Success02" : "CardMix_Success01");
        ShowGauge();
    }

    public void StopResult()
    {
        SoundManager.GetSePlayer().StopAll();
        _nullSuccessEffect.JumpToEnd(_nullSuccessEffect.Default);
        _nullExpGage.JumpToEnd(_nullExpGage.Default);
        // Levels not yet stamped get one stamp together, and the state becomes Max, so OnFrame
        // does not start the gauge sound afterwards.
        Advance(_endRate);
    }

    protected override void OnFrame()
    {
        if (_state == EffectState.UpdateGauge)
            Advance(_curRate + _expAddSpeed * Time.Delta);
        else if (_state == EffectState.SetExpGauge && !_nullExpGage.IsPlaying())
        {
            // Filling waits for the gauge's entry clip. The sound loops from here until Advance
            // reaches the end or the panel is disabled.
            _state = EffectState.UpdateGauge;
            SoundManager.GetSePlayer().PlaySE(GaugeSound, loop: true);
        }
    }

    protected override void OnDisable()
    {
        if (_state == EffectState.UpdateGauge)
            SoundManager.GetSePlayer().Stop(GaugeSound);
    }

    void Advance(float rate)
    {
        // At the level cap the run ends as soon as the last level is reached: with three levels
        // gained, at rate 3. Without a gained level this does not apply, and the gauge fills to
        // its end rate as usual.
        var isCapReached = _endsAtCap && _levelsGained > 0 && rate >= _levelsGained;
        _curRate = isCapReached ? _endRate : Math.Min(rate, _endRate);
        // A gauge that ends exactly full has brought no level.
        if (Math.Min((int)_curRate, _levelsGained) is var levels && levels > _levelsStamped)
        {
            // A long frame may cross two levels at once; they are then counted together and share
            // one stamp.
            _levelsStamped = levels;
            Stamp(isCapReached ? "CardMix_gui_LvMAX" : "CardMix_gui_LvUP");
        }
        ShowGauge();
        // Must follow ShowGauge, which has just set the fill from _curRate; at the cap the gauge
        // has to stay full.
        if (isCapReached)
            _expGage.FillAmount = 1;
        if (_curRate < _endRate)
            return;
        _state = EffectState.Max;
        SoundManager.GetSePlayer().Stop(GaugeSound);
    }

    /// <summary>
    /// Stamped levels are taken off the fill: rate 2.25 with two levels stamped fills a quarter.
    /// The label counts from the start instead, so from 0.5 it reads 175 %.
    /// </summary>
    void ShowGauge() => (_expGage.FillAmount, _expRate.Text) = (_curRate - _levelsStamped, $"{(int)((_curRate - _startRate) * 100)} %");

    void Stamp(string spriteName)
    {
        var clip = Resources.Instantiate<ClipPlayer>("2D/Prefab/Compose/Null_Logo_LvUP", _nullLvUpEffect)!;
        var logo = clip.Object.GetBelow<Sprite>()!;
        logo.SpriteName = spriteName;
        logo.SetPixelSize();
        // The logo removes itself after its first clip's length, so logos of quick levels can
        // overlap.
        clip.Object.Destroy(clip.States[0].Length);
    }
}
