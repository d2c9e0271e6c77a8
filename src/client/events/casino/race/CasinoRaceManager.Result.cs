using System.Numerics;
using static Veylorn.CasinoUtil;

namespace Veylorn;

// The winner comes up to the camera, and the prize is counted into the player's coins.
public sealed partial class CasinoRaceManager
{
    const float TapDelay = 1.3f, MusicUnderJingle = 0.4f;
    const int ShownArrivals = 3;

    SePlayer.SEPoolCtrl? _seResultCtrl;
    int _threshold0, _threshold1;
    float _counter;
    bool _isPresenting;

    public void OnRsultTap()
    {
        if (_raceSeq != eRaceSeq.Result || !_isPresenting || _fIgnoreInput > 0)
            return;
        if (_raceInterfaceCtrl.isResultFinish())
            _raceSeq = eRaceSeq.PostResult;
        else
        {
            _raceInterfaceCtrl.skipResult();
            _fIgnoreInput = TapDelay;
        }
    }

    IEnumerator ResultInit()
    {
        _raceSeq = eRaceSeq.ResultWait;
        yield return Request(done => DataManager.accessor.finishCasinoRace(done, _raceData.race_id), "race_result", _raceResultUserData = new(), quietSeconds: 1);
        _threshold0 = _raceResultUserData.threshold1 > 0 ? _raceResultUserData.threshold1 : 1000;
        _threshold1 = _raceResultUserData.threshold2 > 0 ? _raceResultUserData.threshold2 : 10000;
    }

    IEnumerator ShowResult()
    {
        _raceSeq = eRaceSeq.Result;
        yield return Wait.For(() => _racerCharaArray.Count(static racer => racer._chara.isGoal) >= ShownArrivals);

        var (winner, won, music) = (_winner!, _raceResultUserData.user_win ? _raceResultUserData.get_coin : 0, SoundManager.GetBgmPlayer());
        winner._chara.Celebrate(_main3DCamera.Object);
        if (won > 0)
            Cheer(won);
        _raceInterfaceCtrl.showResult(winner.racerName, won, Coins, winner._oddsNum, winner._comment);
        (_counter, _isPresenting, _fIgnoreInput) = (0, true, TapDelay);
        yield return Wait.Seconds(TapDelay);
        _raceInterfaceCtrl.RouletteGaugeUpdate();
        while (_raceSeq == eRaceSeq.Result)
        {
            _raceInterfaceCtrl.dispScreenTouch(_raceInterfaceCtrl.isResultFinish());
            if (_seResultCtrl?.isPlay() == false && !_raceInterfaceCtrl.isResultGetCoin())
            {
                _seResultCtrl = null;
                music.FadeIn(SoundFade);
            }
            yield return null;
        }
        _raceInterfaceCtrl.destroyResult();
        Sfx.Play("SE_TOUCH");
        music.FadeOut(SoundFade);
    }

    void Cheer(int won)
    {
        if (won < _threshold0)
            _raceInterfaceCtrl.showResultEffect1();
        else
            _raceInterfaceCtrl.showResultEffect2();
        var jingle = won < _threshold0 ? "SE_csn_time_copper" : won < _threshold1 ? "SE_csn_time_silver" : "SE_csn_time_gold";
        SoundManager.GetSePlayer().PlaySE2D(jingle, 1, loop: false, 1, out _seResultCtrl);
        SoundManager.GetBgmPlayer().SetVolume(_seResultCtrl is null ? 1 : MusicUnderJingle);
    }

    void PresentWinner()
    {
        var runner = _winner!._chara;
        Approach(runner.Object, new(0, 0.5f - runner.BodyRadius, 20), Angles.About(Vector3.UnitY, (_counter += Time.Step) * 150), 0.5f);
        if (runner.BodyTransform is { } body)
            Approach(body, Vector3.Zero, Quaternion.Identity, 0.7f);

        static void Approach(SceneObject what, Vector3 place, Quaternion turn, float share) =>
            (what.LocalPosition, what.LocalRotation) = (Vector3.Lerp(what.LocalPosition, place, share), Quaternion.Slerp(what.LocalRotation, turn, share));
    }
}
