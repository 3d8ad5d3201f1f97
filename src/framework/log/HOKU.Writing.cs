public static partial class HOKU
{
    private sealed partial class HOKUImp : IHOKUImp
    {
        public void Verbose(string? msg, Topic topic) => LogMessage(msg, topic, HOKULogger.LogLevel.Verbose);

        public void Info(string? msg, Topic topic) => LogMessage(msg, topic, HOKULogger.LogLevel.Info);

        public void Debug(string? msg, Topic topic) => LogMessage(msg, topic, HOKULogger.LogLevel.Debug);

        public void Warn(string? msg, Topic topic, Exception? exception) => LogMessage(msg, topic, HOKULogger.LogLevel.Warn);

        public void Warn(string? msg, Exception? exception) => Warn(msg, Topic.NONE, exception);

        public void Error(string? msg, Topic topic, Exception? exception) => LogError(msg, topic, exception);

        public void Error(string? msg, Exception? exception) => LogError(msg, Topic.NONE, exception);

        /// <summary>
        /// With no message of its own, the line is only the tag, and the exception carries the
        /// content.
        /// </summary>
        public void Error(Exception? exception, Topic topic) => LogError("", topic, exception);

        public void Error_New(string? msg, Topic topic, Exception? exception, string? info1, string? info2, string? info3, string? info4,
            string? info5, string? info6) => LogError(msg, topic, exception, info1, info2, info3, info4, info5, info6);

        public void Error_New(string? msg, Topic topic, string? info1, string? info2, string? info3, string? info4, string? info5, string? info6) =>
            LogError(msg, topic, null, info1, info2, info3, info4, info5, info6);

        /// <summary>
        /// The level follows from whether there is an exception. Both levels are written in the
        /// same way and carry the same tag; infos that are null are left out later.
        /// </summary>
        private static void LogError(string? msg, Topic topic, Exception? exception, params ReadOnlySpan<string?> infos) =>
            LogMessage(msg, topic, exception == null ? HOKULogger.LogLevel.Error : HOKULogger.LogLevel.Exception, exception, infos);

        /// <summary>Writing a line never fails its caller.</summary>
        private static void LogMessage(string? msg, Topic topic, HOKULogger.LogLevel level, Exception? exception = null,
            params ReadOnlySpan<string?> infos)
        {
            try
            {
                var line = PrependHOKUTag(msg, topic, level);
                // Greater levels are less severe: what compares above Warn is written as
                // information, and what compares below it as an exception. Only that last branch
                // writes the infos.
                if (level > HOKULogger.LogLevel.Warn)
                    Log.Info(line);
                else if (level == HOKULogger.LogLevel.Warn)
                    Log.Warning(line);
                else
                    Log.Exception(new HOKULogException(AppendLogInfos(line, infos), exception));
            }
            catch (Exception)
            {
                // There is nowhere left to tell it.
            }
        }

        private static string PrependHOKUTag(string? msg, Topic topic, HOKULogger.LogLevel level)
        {
            // An exception is tagged as an error: topic IAP with the message "x" gives "[HOKU IAP
            // ERROR] x". ExtractTag reads the topic back from between the two blanks, so a change
            // of this shape must be made there too.
            var name = level == HOKULogger.LogLevel.Exception ? HOKULogger.LogLevel.Error : level;
            return $"[HOKU {topic} {name.ToString().ToUpperInvariant()}] {msg}";
        }

        private static string AppendLogInfos(string line, ReadOnlySpan<string?> infos)
        {
            // The infos "a", null and "b" append "[[a]][[b]]". An empty one is still written, as
            // "[[]]". TryExtractLogInfos and RemoveLogInfos depend on the double brackets.
            foreach (var info in infos)
                if (info != null)
                    line += $"[[{info}]]";
            return line;
        }
    }

    /// <summary>An error line in the shape of an exception; with one inside, it answers as that one does. It is never thrown.</summary>
    private sealed class HOKULogException(string message, Exception? inner) : Exception(message, inner)
    {
        /// <summary>
        /// Shows both texts: the line "[HOKU IAP ERROR] pay" around an exception with the message
        /// "timeout" reads "[HOKU IAP ERROR] pay : (timeout)".
        /// </summary>
        public override string Message => InnerException == null ? base.Message : $"{base.Message} : ({InnerException.Message})";

        /// <summary>
        /// This is the inner exception's own dictionary, so entries added here appear there.
        /// </summary>
        public override System.Collections.IDictionary Data => InnerException?.Data ?? base.Data;

        /// <summary>
        /// As this object is never thrown it has no trace of its own; the inner one shows where the
        /// failure happened.
        /// </summary>
        public override string? StackTrace => InnerException == null ? base.StackTrace : InnerException.StackTrace;

        public override string? HelpLink
        {
            get => InnerException == null ? base.HelpLink : InnerException.HelpLink;
            // Writes through to the inner exception, so the getter returns what was set, and the
            // caller's exception object is changed by it. Source does the same.
            set
            {
                if (InnerException == null)
                    base.HelpLink = value;
                else
                    InnerException.HelpLink = value;
            }
        }

        public override string? Source
        {
            get => InnerException == null ? base.Source : InnerException.Source;
            set
            {
                if (InnerException == null)
                    base.Source = value;
                else
                    InnerException.Source = value;
            }
        }

        public override Exception GetBaseException() => InnerException?.GetBaseException() ?? base.GetBaseException();

        /// <summary>
        /// With an inner exception this is that exception's text alone; the tagged line and its
        /// infos are reached through Message.
        /// </summary>
        public override string ToString() => InnerException?.ToString() ?? base.ToString();
    }
}
