using System.Diagnostics;
using System.Linq.Expressions;
using System.Reflection;
using BenchmarkDotNet.Attributes;

namespace Veylorn.Bench;

/// <summary>Runs a bench in a second for each method. The methods take turns, so that whatever else the machine does meets them alike.</summary>
static class QuickRun
{
    const int UsualRounds = 11;
    const double WarmUpMs = 500, RoundMs = 30;

    /// <summary>The values of the bench's one parameter.</summary>
    public static object?[] Variants(Type bench) => Parameter(bench)?.GetCustomAttribute<ParamsAttribute>()!.Values ?? [null];

    public static void Measure(Type type, int variant)
    {
        var (bench, value) = (Activator.CreateInstance(type)!, Variants(type)[variant]);
        Parameter(type)?.SetValue(bench, value);
        Marked<GlobalSetupAttribute>(type).SingleOrDefault()?.Invoke(bench, null);
        var cases = Marked<BenchmarkAttribute>(type).Select(method => new Case(bench, method)).ToList();
        cases.ForEach(one => one.WarmUp(CountOf<WarmupCountAttribute>(type) ?? 1));
        for (var round = CountOf<IterationCountAttribute>(type) ?? UsualRounds; round > 0; round--)
            cases.ForEach(static one => one.Sample());

        Cost? baseline = cases.Find(static one => one.Mark.Baseline) is { } first ? Cost.Median(first.Costs) : null;
        foreach (var one in cases)
            Cost.Print($"{type.Name}.{one.Name}{(value is null ? "" : $" ({value})")}", one.Costs, baseline);
        Marked<GlobalCleanupAttribute>(type).SingleOrDefault()?.Invoke(bench, null);
    }

    static int? CountOf<T>(Type bench) where T : Attribute =>
        (int?)bench.CustomAttributes.FirstOrDefault(static mark => mark.AttributeType == typeof(T))?.ConstructorArguments[0].Value;

    static PropertyInfo? Parameter(Type bench) => bench.GetProperties().SingleOrDefault(static property => property.IsDefined(typeof(ParamsAttribute)));

    static IEnumerable<MethodInfo> Marked<T>(Type bench) where T : Attribute => bench.GetMethods().Where(static method => method.IsDefined(typeof(T)));

    sealed class Case(object bench, MethodInfo method)
    {
        // Called by reflection, its result would be boxed and counted.
        readonly Action _work = Expression.Lambda<Action>(Expression.Call(Expression.Constant(bench), method)).Compile();
        readonly MethodInfo? _before = Marked<IterationSetupAttribute>(bench.GetType())
            .SingleOrDefault(setup => setup.GetCustomAttribute<IterationSetupAttribute>()!.Match(method));
        int _calls = 1;

        public string Name => method.Name;
        public BenchmarkAttribute Mark { get; } = method.GetCustomAttribute<BenchmarkAttribute>()!;
        public List<Cost> Costs { get; } = [];

        /// <summary>Also finds how many calls fill a round.</summary>
        /// <param name="runs">At least so many: one long run ends before the runtime has compiled its code for speed.</param>
        public void WarmUp(int runs)
        {
            for (var clock = Stopwatch.StartNew(); runs-- > 0 || clock.Elapsed.TotalMilliseconds < WarmUpMs;)
                if (Run().Wall * _calls < RoundMs / 2 && _before is null)
                    _calls *= 2;
        }

        public void Sample() => Costs.Add(Run().Per(Mark.OperationsPerInvoke));

        Cost Run()
        {
            _before?.Invoke(bench, null);
            return Cost.Of(_work, _calls);
        }
    }
}
