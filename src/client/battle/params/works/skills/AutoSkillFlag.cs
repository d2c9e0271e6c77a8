namespace Veylorn;

/// <summary>What sets off an automatic skill.</summary>
public enum AutoSkillFlag { Entry, Wave, BossWave, Kill, Dead }
