using System.Security.Cryptography;
using System.Text;

namespace Veylorn;

/// <summary>A runner as the server describes it, with the player's bet. Its manners follow from its name, so it has them in every race.</summary>
public sealed class RaceCharacter
{
    /// <summary>How it stands at the end of a race.</summary>
    public enum Prostration { Calm, ByPlace, Tired, Spent }

    /// <summary>From 0.</summary>
    public readonly int _laneNum;
    public readonly int _cid, _oddsNum, _baseFig;
    public readonly string _forecast, _comment;
    public readonly MonstersCondition _baseConditin;
    public readonly Prostration _prostration;
    public readonly CharaFaceCustomParameter? _FaceParam;

    public RaceCharaBehavior _chara;

    /// <summary>It looks back when it leads.</summary>
    public bool _bFaceRound0;
    public float _totalTime = -1;
    public int _rank = -1;

    public RaceCharacter(MonstersParameter racer)
    {
        _laneNum = racer.lane_num - 1;
        _cid = racer.cid;
        racerName = racer.name;
        _oddsNum = racer.odds;
        _comment = racer.comment;
        (_baseConditin, _baseFig) = (racer.condition, Math.Clamp((int)racer.condition * 25, 0, 100));
        _forecast = string.Join("  ", (racer.predictions ?? []).Select(CasinoRaceManager.s_MarkForecast.ElementAtOrDefault));
        _FaceParam = racer.uv_ary is { Length: > 7 } uv ? new(new(uv), new(uv.AsSpan(4))) : null;

        var digest = MD5.HashData(Encoding.UTF8.GetBytes(racerName));
        RacerType = digest.Sum(part => part);
        RacerTypeArray = [.. Enumerable.Range(0, 4).Select(k => (byte)(digest[k] ^ digest[k + 4] ^ digest[k + 8] ^ digest[k + 12]))];
        _bFaceRound0 = RacerTypeArray[1] <= 150 && Rng.Range(0, 256) <= (RacerTypeArray[1] >= 101 ? 24 : 12);
        _prostration = RacerTypeArray[2] switch
        {
            >= 240 => Prostration.Calm,
            >= 170 and <= 189 => Prostration.Tired,
            >= 20 and <= 28 => Prostration.Spent,
            _ => Prostration.ByPlace,
        };
    }

    public string racerName { get; }
    public int RacerType { get; }
    public byte[] RacerTypeArray { get; }
    public int betNum { get; set; }

    /// <summary>From 1 in the worst condition to 2.6 in the best.</summary>
    public float getMotionSpeed => 1 + 1.6f * _baseFig / 100;
}
