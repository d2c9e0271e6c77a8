/*
 * Turns a word of element flags into the look of an orb and runs two effects over it, the mark for
 * spending and the pulse. Initialize, SetBoostMana and outside calls lead into chageManaType,
 * which picks sprites and slices from the flags. Starting and ending the pulse only sets flags,
 * which Pulse reads later, with its beat taken from the clock of PanelManaGage. _ManasFlag keeps
 * the full flags for the rules of payment, while _ManasNum counts only the elements drawn.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>One mana orb. It shows its elements, finds its way into its slot and plays its own end.</summary>
public sealed partial class ManaIcon : Component
{
    public enum eMode { Standby, MoveLinear, MoveAnimation, Scale, Disappear, Disappear2, Fall, MoveToChara }

    const float _ManaAnimEffectFirstMax = 0.4f;

    /// <summary>
    /// Indexed by ELEMENT_TYPE, so the order must follow that enum, in the boosted table too. An
    /// orb without flags reads the entry at MAX.
    /// </summary>
    static readonly string[] _manaTexName =
    [
        "btl_gui_jem_blue_03", "btl_gui_jem_green_03", "btl_gui_jem_purple_03", "btl_gui_jem_red_03", "btl_gui_jem_yellow_03",
        "btl_gui_jem_scrap_01", "btl_gui_jem_tenma_01", "btl_gui_jem_majin_01", "btl_gui_jem_universe", "btl_gui_jem_s_empty",
    ];

    static readonly string[] _boostManaTexName =
    [
        "btl_gui_jem_blue_03_A", "btl_gui_jem_green_03_A", "btl_gui_jem_purple_03_A", "btl_gui_jem_red_03_A", "btl_gui_jem_yellow_03_A",
        "btl_gui_jem_scrap_01", "btl_gui_jem_tenma_01", "btl_gui_jem_majin_01_A", "btl_gui_jem_universe", "btl_gui_jem_s_empty",
    ];

    [Ui] SceneObject _activeEffect;
    [Ui] Sprite _objIconSprite;

    /// <summary>Slices for further colours. Each begins at twelve and lies under those before it.</summary>
    [Ui] Sprite[] _Manas;
    [Ui] Tween _activeTweener;

    public int _ManasFlag;

    bool _isBoost, _showActiveEffect, _showManaAnimEffect, _showManaAnimEffect_endreq;
    int _ManasNum = 1, _gageIndex = -1;
    float _ManaAnimEffectFirst;

    public static string SpriteOf(ELEMENT_TYPE type, bool isBoost = false) => (isBoost ? _boostManaTexName : _manaTexName)[(int)type];

    public int getManaFlagNum() => _ManasNum;
    public int GetElementTypeFlag() => _ManasFlag;
    public int GetGageIndex() => _gageIndex;
    public bool isElementType(ELEMENT_TYPE type) => checkElementType(_ManasFlag, type);
    public bool IsBoostMana() => _isBoost;

    /// <summary>It is marked to be spent.</summary>
    public bool IsActive() => _showActiveEffect;

    /// <param name="animate">Its first way into a slot is a flight.</param>
    public void Initialize(int typeFlag, bool animate, bool isBoost)
    {
        (_isBoost, _animFlag, _iconMode, _gageIndex) = (isBoost, animate, eMode.Standby, -1);
        chageManaType(typeFlag);
    }

    public void SetBoostMana(bool isBoost)
    {
        _isBoost = isBoost;
        chageManaType(_ManasFlag);
    }

    public void chageManaType(int typeFlag)
    {
        _ManasFlag = typeFlag;
        // isElementType reads _ManasFlag, so the field has to be set before this. A special
        // element hides all others in the picture, TENMA before MAJIN before NATURE; MAX stands
        // for none.
        var special = isElementType(ELEMENT_TYPE.TENMA) ? ELEMENT_TYPE.TENMA
            : isElementType(ELEMENT_TYPE.MAJIN) ? ELEMENT_TYPE.MAJIN
            : isElementType(ELEMENT_TYPE.NATURE) ? ELEMENT_TYPE.NATURE : ELEMENT_TYPE.MAX;
        var shown = special == ELEMENT_TYPE.MAX ? typeFlag : 1 << (int)special;
        _ManasNum = countELEMENT_TYPE_FLAG(shown);
        _objIconSprite.SpriteName = TakeSprite();
        // The lowest colour fills the whole icon and the slices cover parts of it. With three
        // colours the slices fill 1/3 and 2/3, the first on top, so each colour shows a third.
        for (var i = 0; i < _Manas.Length; i++)
        {
            _Manas[i].Enabled = shown != 0;
            if (_Manas[i].Enabled)
                (_Manas[i].SpriteName, _Manas[i].FillAmount) = (TakeSprite(), (i + 1f) / _ManasNum);
        }

        string TakeSprite()
        {
            // With no bits left the zero count is 32, which Min turns into the index MAX.
            var lowest = (ELEMENT_TYPE)Math.Min(BitOperations.TrailingZeroCount(shown), (int)ELEMENT_TYPE.MAX);
            shown &= shown - 1;
            return SpriteOf(lowest, _isBoost);
        }
    }

    public void SetActiveEffect(bool active)
    {
        // Only a change from off to on restarts the tween, so marking an orb again does not make
        // it jump.
        if (active && !_showActiveEffect)
            _activeTweener.Restart();
        _activeEffect.Active = _showActiveEffect = active;
    }

    /// <summary>It pulses while an ability counts on its being held.</summary>
    public void startManaAnimEffect()
    {
        if (!_showManaAnimEffect)
            _ManaAnimEffectFirst = _ManaAnimEffectFirstMax;
        (_showManaAnimEffect, _showManaAnimEffect_endreq) = (true, false);
    }

    /// <summary>A start within the same frame goes on without a new pop.</summary>
    public void endManaAnimEffect()
    {
        _showManaAnimEffect_endreq = true;
        if (_showManaAnimEffect && IsStandby())
            Object.LocalScale = Vector3.One;
    }

    void Pulse()
    {
        // An end takes effect only here, so a start that came after it has already withdrawn it.
        if (_showManaAnimEffect_endreq)
            _showManaAnimEffect = _showManaAnimEffect_endreq = false;
        if (!_showManaAnimEffect || InterfaceManager.Get() is not { } hud)
            return;
        // Stopping at exactly 0 makes the sine 0 and pop exactly 1, which lets the wobble below
        // begin.
        _ManaAnimEffectFirst = Math.Max(0, _ManaAnimEffectFirst - Time.Delta);
        // Swells from 1 to 1.6 at 0.2 seconds left and back to 1.
        var pop = 1 + 0.6f * MathF.Sin(_ManaAnimEffectFirst / _ManaAnimEffectFirstMax * MathF.PI);
        var phase = hud._panelManaGage.ManaAnimTimer % 2 / 2;
        // Stretches the height alone, fading over each two seconds of the shared clock: 1.2 at
        // phase 0, about 1.39 at phase 0.02, near 1 at the end.
        var wobble = pop > 1 ? 1 : 1 + (1 - phase) * 0.2f * (MathF.Sin(phase * 25 * MathF.PI) + 1);
        Object.LocalScale = new(pop, pop * wobble, pop);
    }

    public void DestroyIcon() => Object.Destroy();
}
