using System.Collections.Concurrent;
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Ferrowind.Tests;

/// Runs all tests side by side, also those of one class, and the long ones first. Else most processors would wait for the last few.
/// Who changes something for the whole program runs alone at the end.
public sealed class SideBySide(IMessageSink diagnostics) : XunitTestFramework(diagnostics)
{
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assemblyName) =>
        new Executor(assemblyName, SourceInformationProvider, DiagnosticMessageSink);

    sealed class Executor(AssemblyName name, ISourceInformationProvider sources, IMessageSink diagnostics)
        : XunitTestFrameworkExecutor(name, sources, diagnostics)
    {
        protected override async void RunTestCases(
            IEnumerable<IXunitTestCase> testCases, IMessageSink executionMessageSink, ITestFrameworkExecutionOptions executionOptions)
        {
            using var runner = new Runner(TestAssembly, testCases, DiagnosticMessageSink, executionMessageSink, executionOptions);
            await runner.RunAsync();
        }
    }

    sealed class Runner(
        ITestAssembly tests, IEnumerable<IXunitTestCase> cases, IMessageSink diagnostics, IMessageSink results, ITestFrameworkExecutionOptions options)
        : XunitTestAssemblyRunner(tests, cases, diagnostics, results, options)
    {
        protected override async Task<RunSummary> RunTestCollectionsAsync(IMessageBus messageBus, CancellationTokenSource cancellationTokenSource)
        {
            var reports = new Reports(messageBus);
            var parties = TestCases.ToLookup(RunsAlone);
            var waiting = new ConcurrentQueue<IGrouping<object, IXunitTestCase>>(parties[false].GroupBy(Company).OrderBy(group => !group.Any(IsLong)));
            var workers = Enumerable.Range(0, Environment.ProcessorCount).Select(_ => Task.Factory.StartNew(Work, TaskCreationOptions.LongRunning));
            var whole = new RunSummary();
            foreach (var part in await Task.WhenAll(workers)) whole.Aggregate(part);
            foreach (var lonely in parties[true].GroupBy(Company)) waiting.Enqueue(lonely);
            whole.Aggregate(Work());
            return whole;

            RunSummary Work()
            {
                var done = new RunSummary();
                while (!cancellationTokenSource.IsCancellationRequested && waiting.TryDequeue(out var next))
                {
                    var collection = next.First().TestMethod.TestClass.TestCollection;
                    done.Aggregate(RunTestCollectionAsync(reports, collection, next, cancellationTokenSource).GetAwaiter().GetResult());
                }
                return done;
            }
        }

        /// Tests that share what their class has made stay together.
        static object Company(IXunitTestCase test)
        {
            var type = test.TestMethod.TestClass.Class;
            bool shares = type.Interfaces.Any(made => made.IsGenericType && made.ToRuntimeType().GetGenericTypeDefinition() == typeof(IClassFixture<>));
            return shares ? type.Name : test;
        }

        static bool RunsAlone(IXunitTestCase test) =>
            test.TestMethod.TestClass.TestCollection.CollectionDefinition?.GetCustomAttributes(typeof(CollectionDefinitionAttribute)).FirstOrDefault()
                ?.GetNamedArgument<bool>(nameof(CollectionDefinitionAttribute.DisableParallelization)) ?? false;

        static bool IsLong(IXunitTestCase test) => test.TestMethod.Method.GetCustomAttributes(typeof(LongAttribute)).Any();
    }

    /// A class begins and ends with each of its tests here, which nobody wants to hear.
    sealed class Reports(IMessageBus bus) : IMessageBus
    {
        public bool QueueMessage(IMessageSinkMessage message) =>
            message is ITestCaseMessage or not ITestCollectionMessage ? bus.QueueMessage(message) : true;

        public void Dispose() { }
    }
}
