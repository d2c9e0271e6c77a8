namespace Veylorn;

// The crowd, and the music, which slows down with the picture when the finish is close.
public sealed partial class CasinoRaceManager
{
    const float SoundFade = 0.5f, CrowdFadeIn = 2;

    readonly List<SePlayer.SEPoolCtrl> _crowd = [];
    sBattleBGM _bgmTable = Constants._battleBGMDefault;
    bool _bBGMLoad, _bBGMUpdate;
    float _fTimeScale_start = 1, _fTimeScale_end = 1, _fTimeScale_count, _fTimeScale_time;

    void StartCrowd()
    {
        _seResultCtrl?.Stop();
        _seResultCtrl = null;
        foreach (var volume in (float[])[1, 0.5f])
        {
            SoundManager.GetSePlayer().PlaySE2D("SE_GAYA", 0.1f, loop: true, 1, out var voices);
            voices?.Fade(volume, CrowdFadeIn, stops: false);
            if (voices is not null)
                _crowd.Add(voices);
        }
    }

    void FadeCrowd()
    {
        _crowd.ForEach(voices => voices.Fade(0, SoundFade, stops: true));
        _crowd.Clear();
    }

    void ResetSpeeds() => (Time.Scale, _fTimeScale_count, _fTimeScale_time) = (1, 0, 0);
    void ChangeSpeeds(float end, float seconds) => (_fTimeScale_start, _fTimeScale_end, _fTimeScale_count, _fTimeScale_time) = (Time.Scale, end, 0, seconds);

    void UpdateMusic()
    {
        var speed = _NearSlow ? Time.Scale : 1;
        if (_fTimeScale_count < _fTimeScale_time)
            Time.Scale = speed = float.Lerp(_fTimeScale_start, _fTimeScale_end, Math.Min((_fTimeScale_count += Time.Step) / _fTimeScale_time, 1));
        if (_bBGMLoad && _bBGMUpdate)
            BattleManager.UpdateBGMCtrl(_bgmTable, isTimeAttack: _raceSeq > eRaceSeq.Race_PreStart, isRaid: false, isAngry: false, isBoss: false, speed);
    }
}
