namespace Veylorn;

// The clock of battles with a time limit, and of time attacks.
public sealed partial class InterfaceManager
{
    public enum BaseType { kNONE, kGOLD, kSILVER, kBRONZE }

    const float _timeCounterEffCntMax = 0.3f;
    const int LastSeconds = 10, LongestTime = 99999, BorderWarning = 300;

    /// <summary>Red digits have a white one instead, or the dark plate would swallow them.</summary>
    static readonly Color DigitEdge = new(0.09f, 0.13f, 0.3f);

    [Ui] SceneObject _timeCounterObj;
    [Ui] Label _timeCounterLabel;

    [Ui] Widget _timeCounterBase, _timeCounterBaseGold, _timeCounterBaseSilver, _timeCounterBaseBronze;

    float _timeCounterEffCnt;
    BaseType _kDispBaseType;

    /// <summary>Counts down; each of the last seconds throbs in red.</summary>
    public void SetTimeCounter(float time, float pretime)
    {
        (_timeCounterObj.Active, _timeCounterLabel.Text) = (true, $"{Math.Max(0, time):f2}");
        if ((int)time >= LastSeconds)
            (_timeCounterLabel.Color, _timeCounterLabel.EffectColor) = (Color.White, DigitEdge);
        else if ((int)time < (int)pretime)
            (_timeCounterLabel.Color, _timeCounterLabel.EffectColor, _timeCounterEffCnt) = (Hud.Red, Color.White, _timeCounterEffCntMax);
    }

    /// <summary>Counts up, in hundredths of a second, and ticks in the last three seconds before a border.</summary>
    public void SetTimeCounterCasino(int ntime, int npretime, int ngold_time, int nsilver_time)
    {
        ntime = Math.Clamp(ntime, 0, LongestTime);
        (_timeCounterObj.Active, _timeCounterLabel.Text) = (true, Hud.Seconds(ntime));
        var (border, tick) = ntime < ngold_time ? (ngold_time, "SE_csn_c1_1") : (nsilver_time, "SE_csn_c2_1");
        if (ntime / 100 <= Math.Clamp(npretime, 0, LongestTime) / 100 || border - ntime is <= 0 or >= BorderWarning)
            return;
        _timeCounterEffCnt = _timeCounterEffCntMax;
        Sfx.Play(tick);
    }

    /// <returns>Whether the frame has changed.</returns>
    public bool setBaseType(BaseType type)
    {
        if (type == _kDispBaseType)
            return false;
        FrameOf(_kDispBaseType)?.Object.Active = false;
        FrameOf(_kDispBaseType = type)?.Object.Active = true;
        return true;
    }

    /// <returns>Whether the colour has changed.</returns>
    public bool setBaseColor(BaseType type, Color color)
    {
        if (FrameOf(type) is not { } frame || frame.Color == color)
            return false;
        frame.Color = color;
        return true;
    }

    Widget? FrameOf(BaseType type) => type switch
    {
        BaseType.kNONE => _timeCounterBase,
        BaseType.kGOLD => _timeCounterBaseGold,
        BaseType.kSILVER => _timeCounterBaseSilver,
        BaseType.kBRONZE => _timeCounterBaseBronze,
        _ => null,
    };

    public void hideTimeCounter() => _timeCounterObj.Active = false;

    void PulseTimeCounter()
    {
        _timeCounterEffCnt = Math.Max(0, _timeCounterEffCnt - Time.Delta);
        _timeCounterLabel.Object.LocalScale = new(_timeCounterEffCnt / _timeCounterEffCntMax * 2 + 1);
    }
}
